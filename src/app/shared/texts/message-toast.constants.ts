/** Short notices after sharing or deleting something. The page adds the kind. */
export const MESSAGE_TOAST = {
  movementShareSuccess: { message: 'Envío de movimientos exitoso.' },
  movementShareError: {
    message: '¡Ups! No pudimos compartir tus movimientos, intenta nuevamente en un momento.',
  },
  transferShareSuccess: { message: 'Envío de historial de transferencias exitoso.' },
  transferShareError: {
    message: '¡Ups! No pudimos compartir tu historial de transferencia. Intenta nuevamente en un momento.',
  },
  deleteFrequentSuccess: { message: 'Se eliminó el frecuente con éxito.' },
  payShareSuccess: { message: 'Envío de historial de pagos exitoso.' },
  payShareError: { message: '¡Ups! No pudimos compartir tu historial. Intenta nuevamente en un momento.' },
  detailShareError: { message: '¡Ups! No pudimos enviar el detalle. Intenta nuevamente en un momento.' },
  accountCopyError: { message: '¡Ups! No pudimos copiar el número. Intenta nuevamente en un momento.' },
  receiptShareError: {
    message: '¡Ups! No pudimos compartir tu constancia. Revisa si tu teléfono tiene espacio e intenta nuevamente.',
  },
} as const;
