/** Icons of the top bar. `label` is for screen readers. */
export const HEADER_ICON = {
  back: { src: 'assets/icon/btn-go-back.svg', label: 'Volver' },
  close: { src: 'assets/icon/close.svg', label: 'Cerrar' },
  filter: { src: 'assets/icon/filter.svg', label: 'Filtrar' },
  share: { src: 'assets/icon/shape.svg', label: 'Compartir' },
} as const;
export type HeaderIconName = keyof typeof HEADER_ICON;
