import { payServiceRoutesConst } from '@shared/routes/pay-service-routes.constants';

/** Kinds of payment. `title` is for the tile, `label` for the list of the chosen kind. */
export const PAY_TYPES = {
  service: {
    code: 'SERVICE',
    title: 'De servicios',
    label: 'Pagos de servicios',
    imageOn: 'assets/images/72_x_48_de_servicios_on.svg',
    imageOff: 'assets/images/72_x_48_de_servicios_off.svg',
    path: payServiceRoutesConst.payServiceTypes.fullPath,
  },
  credits: {
    code: 'CREDITS',
    title: 'Créditos',
    label: 'Créditos Pequeña Empresa',
    imageOn: 'assets/images/72_x_48_de_creditos_on.svg',
    imageOff: 'assets/images/72_x_48_de_creditos_off.svg',
    path: payServiceRoutesConst.payServiceTypes.fullPath,
  },
  sunat: {
    code: 'SUNAT',
    title: 'Sunat NPS',
    label: 'Pagos Sunat NPS',
    imageOn: 'assets/images/72_x_48_sunat_nps_on.svg',
    imageOff: 'assets/images/72_x_48_sunat_nps_off.svg',
    path: '',
  },
} as const;
export type PayType = (typeof PAY_TYPES)[keyof typeof PAY_TYPES];
