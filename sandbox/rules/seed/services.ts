import type { CurrencyCode } from '../money.ts';

interface Service {
  readonly serviceCode: string;
  readonly serviceName: string;
  readonly sectorCode: string;
  /** "1": codes are filled with zeros up to `debtorLength`. */
  readonly autocomplete: '0' | '1';
  readonly debtorLength: number;
  readonly message: string;
}

export interface ServiceCompany {
  readonly companyServiceCode: string;
  readonly sectorCode: string;
  readonly companyServiceName: string;
  readonly services: readonly Service[];
  readonly currency: CurrencyCode;
  /** Oldest first, in any order and in parts, or whatever amount the payer types. */
  readonly pays: 'in order' | 'any' | 'free';
}

const PHONE = 'Número de celular';

function company(
  companyServiceCode: string,
  companyServiceName: string,
  services: readonly string[],
  { length = 8, message = 'Código de suministro', pays = 'in order', currency = 'PEN', sectorCode = '01' }: Terms = {},
): ServiceCompany {
  return {
    companyServiceCode,
    sectorCode,
    companyServiceName,
    currency,
    pays,
    services: services.map((serviceName, index) => ({
      serviceCode: String(index + 1).padStart(3, '0'),
      serviceName,
      sectorCode,
      autocomplete: length ? '1' : '0',
      debtorLength: length,
      message,
    })),
  };
}

interface Terms extends Partial<Pick<ServiceCompany, 'pays' | 'currency' | 'sectorCode'>> {
  /** 0 leaves codes as they are typed. */
  readonly length?: number;
  readonly message?: string;
}

const STUDENT = { length: 0, message: 'Código de alumno', pays: 'any', sectorCode: '02' } as const;

export const SERVICE_COMPANIES: readonly ServiceCompany[] = [
  company('003', 'SEDAPAL', ['Recibo de agua']),
  company('004', 'MOVISTAR', ['Recibo de internet', 'Recibo móvil'], { length: 9, message: 'Teléfono o código' }),
  company('006', 'LUZ DEL SUR', ['Recibo de luz'], { length: 7 }),
  company('007', 'ENEL', ['Recibo de luz'], { length: 7 }),
  company('019', 'ENTEL', ['Recibo móvil'], { length: 9, message: PHONE }),
  company('020', 'CLARO', ['Recibo móvil', 'Recibo de internet'], { length: 9, message: PHONE }),
  company('028', 'DIRECT TV', ['Mensualidad'], { length: 0, message: 'Código de cliente', currency: 'USD' }),
  company('060', 'BITEL', ['Recarga'], { length: 9, message: PHONE, pays: 'free' }),
  company('104', 'ASOCIACION MERCADO LAS ORQUIDEAS', ['Cuota de puesto'], {
    length: 0,
    message: 'Puesto',
    pays: 'any',
  }),
  company('112', 'CLUB EMPRESARIAL MIRAVALLE', ['Membresía'], { length: 0, message: 'Código de socio' }),
  company('118', 'COLEGIO SANTA ROSALINDA', ['Pensión', 'Matrícula'], STUDENT),
  company('121', 'FUNDACION MANOS DE AYACUCHA', ['Donación'], { length: 0, message: 'Tu nombre', pays: 'free' }),
  company('130', 'GAS NATURAL COSTAVERDE', ['Recibo de gas']),
  company('133', 'INSTITUTO TECNICO HUARANGAL', ['Cuota', 'Certificados'], STUDENT),
  company('147', 'SEGUROS PALMASOLA', ['Póliza vehicular'], {
    length: 0,
    message: 'Número de póliza',
    currency: 'USD',
  }),
  company('152', 'UNIVERSIDAD DEL VALLE ANDINO', ['Pensión'], STUDENT),
];

/** Last digits of a customer code and what the bank answers to it. */
export const DEBTOR_REFUSALS: readonly string[] = ['0599', '0730', '0742', '2003'];
