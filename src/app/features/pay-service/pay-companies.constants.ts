/** Companies that are offered before the user searches. */
export const FIRTS_DATA_PAY_COMPANIES = [
  { name: 'BITEL', code: '060', sector: '01' },
  { name: 'CLARO', code: '020', sector: '01' },
  { name: 'MOVISTAR', code: '004', sector: '01' },
  { name: 'ENTEL', code: '019', sector: '01' },
  { name: 'DIRECT TV', code: '028', sector: '01' },
  { name: 'ENEL', code: '007', sector: '01' },
  { name: 'LUZ DEL SUR', code: '006', sector: '01' },
  { name: 'SEDAPAL', code: '003', sector: '01' },
] as const;
