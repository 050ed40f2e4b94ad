export interface FileTypeRecord {
  readonly name: string;
  /** Whether the chip is chosen at first. */
  readonly actived: boolean;
  readonly text: string;
  /** Code for the request. */
  readonly value: number;
}

/** File formats of statements and histories. */
export const FILE_TYPE = {
  pdf: { name: 'pdf', actived: true, text: 'PDF', value: 1 },
  txt: { name: 'txt', actived: false, text: 'TXT', value: 3 },
  xls: { name: 'xls', actived: false, text: 'Excel', value: 2 },
  xlsOld: { name: 'xlsOld', actived: false, text: 'Excel (antiguo)', value: 5 },
} as const satisfies Record<string, FileTypeRecord>;
