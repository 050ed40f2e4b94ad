/** The card below the rates: with a ticket, and without one. `active` contains markup. */
export const msjCardTicket = {
  active:
    'Este ticket solo es válido para el mismo día de su asignación. Si se tiene que aprobar la operación deberá hacerse <b>hasta las 11:59 PM, antes de su expiración.</b>',
  inactive: 'Recuerda que el tipo de cambio puede variar entre las 9:00 AM a 1:30 PM.',
} as const;
