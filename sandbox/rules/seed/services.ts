/*
 * Lists the companies whose bills can be paid and describes the customer code that each of their
 * services asks for. `company` expands a short entry into the full record: terms of a service go
 * before terms of the company, and these before the defaults. `companyCoded` then finds a record
 * by its code and sector together, as the code alone is not unique.
 */
import type { CurrencyCode } from '../money.ts';
import { COMPANY_NAMES } from './service-names.ts';

interface Service {
  readonly serviceCode: string;
  readonly serviceName: string;
  readonly sectorCode: string;
  /** "1": codes get zeros on the left, up to `debtorLength`. */
  readonly autocomplete: '0' | '1';
  readonly debtorLength: number;
  readonly message: string;
}

/** A company and the kind of its bills. */
export interface ServiceCompany {
  /**
   * Unique neither alone nor with the sector: 060 stands for one company in sector 01 and another
   * in 02, and 020 occurs twice in 01.
   */
  readonly companyServiceCode: string;
  readonly sectorCode: string;
  readonly companyServiceName: string;
  readonly services: readonly Service[];
  readonly currency: CurrencyCode;
  /** Bills must be paid from the oldest on, or in any order and in parts, or with an amount that the user types. */
  readonly pays: 'in order' | 'any' | 'free';
}

const PHONE = 'Número de celular';

/**
 * Without terms, as for SEDAPAL, a company gets codes of 8 characters, bills in soles paid in
 * order, and sector 01. The list of services may be empty.
 */
function company(
  companyServiceCode: string,
  companyServiceName: string,
  services: readonly (string | readonly [name: string, terms: CodeTerms])[],
  { length = 8, message = 'Código de suministro', pays = 'in order', currency = 'PEN', sectorCode = '01' }: Terms = {},
): ServiceCompany {
  return {
    companyServiceCode,
    sectorCode,
    companyServiceName,
    currency,
    pays,
    services: services.map((service, index) => {
      // A plain string takes the terms of the company. A pair brings its own, which may be
      // incomplete: 'Electricidad' sets length 6 and keeps the message 'Código de suministro'.
      const [serviceName, own] = typeof service === 'string' ? [service, {}] : service;
      const code = { length, message, ...own };
      // The service code is the position in the list, from 001 on, so reordering the services of a
      // company changes their codes. `autocomplete` is derived from the length and can't
      // contradict it.
      return {
        serviceCode: String(index + 1).padStart(3, '0'),
        serviceName,
        sectorCode,
        autocomplete: code.length ? '1' : '0',
        debtorLength: code.length,
        message: code.message,
      };
    }),
  };
}

interface CodeTerms {
  /** With 0, codes are not changed. */
  readonly length?: number;
  readonly message?: string;
}

type Terms = CodeTerms & Partial<Pick<ServiceCompany, 'pays' | 'currency' | 'sectorCode'>>;

/**
 * `as const` keeps 'any' a literal type; as a plain string it would not fit `pays`.
 */
const STUDENT = { length: 0, message: 'Código de alumno', pays: 'any', sectorCode: '02' } as const;
const CELLPHONE = { length: 9, message: PHONE } as const;

/**
 * The generated companies at the end are numbered by their position in COMPANY_NAMES. Their sector
 * 03 is used by no entry above, so they can't hide one of those in a search.
 */
export const SERVICE_COMPANIES: readonly ServiceCompany[] = [
  company('003', 'SEDAPAL', ['Recibo de agua']),
  company('004', 'MOVISTAR', ['Recibo de internet', 'Recibo móvil'], { length: 9, message: 'Teléfono o código' }),
  company('006', 'LUZ DEL SUR', ['Recibo de luz'], { length: 7 }),
  company('007', 'ENEL', ['Recibo de luz'], { length: 7 }),
  company('019', 'ENTEL', ['Recibo móvil'], CELLPHONE),
  company('020', 'CLARO', ['Recibo móvil', 'Recibo de internet'], CELLPHONE),
  // The same company under a second name.
  company('020', 'CLARO HOGAR', ['Recibo móvil', 'Recibo de internet'], CELLPHONE),
  company('028', 'DIRECT TV', ['Mensualidad'], { length: 0, message: 'Código de cliente', currency: 'USD' }),
  company('060', 'BITEL', ['Recarga'], { ...CELLPHONE, pays: 'free' }),
  company('060', 'BIBLIOTECA POPULAR DE AYAVANTE', ['Carné de lector'], { ...STUDENT, message: 'Número de carné' }),
  company('104', 'ASOCIACION MERCADO LAS ORQUIDEAS', ['Cuota de puesto'], {
    length: 0,
    message: 'Puesto',
    pays: 'any',
  }),
  company('108', 'CLARIDAD OPTICA', ['Cuota'], { length: 0, message: 'Número de cliente' }),
  company('109', 'CLASES DE INGLES MIRASOL', ['Mensualidad'], STUDENT),
  company('110', 'CLAVES Y CERRAJES DON TITO', ['Mantenimiento'], { length: 0, message: 'Número de contrato' }),
  company('112', 'CLUB EMPRESARIAL MIRAVALLE', ['Membresía'], { length: 0, message: 'Código de socio' }),
  company('118', 'COLEGIO SANTA ROSALINDA', ['Pensión', 'Matrícula'], STUDENT),
  company('120', 'COOPERATIVA VALLE HONDO', [
    ['Línea fija', { length: 0, message: 'Número de teléfono' }],
    ['Electricidad', { length: 6 }],
  ]),
  company('121', 'FUNDACION MANOS DE AYACUCHA', ['Donación'], { length: 0, message: 'Tu nombre', pays: 'free' }),
  company('130', 'GAS NATURAL COSTAVERDE', ['Recibo de gas']),
  company('133', 'INSTITUTO TECNICO HUARANGAL', ['Cuota', 'Certificados'], STUDENT),
  // Doesn't accept payments yet.
  company('140', 'MUNICIPALIDAD DE PUERTO SERENO', []),
  company('147', 'SEGUROS PALMASOLA', ['Póliza vehicular'], {
    length: 0,
    message: 'Número de póliza',
    currency: 'USD',
  }),
  company('152', 'UNIVERSIDAD DEL VALLE ANDINO', ['Pensión'], STUDENT),
  ...COMPANY_NAMES.map((name, index) =>
    company(String(1001 + index), name, ['Cuota'], { length: 0, message: 'Código de cliente', sectorCode: '03' }),
  ),
];

/**
 * The first match wins: 020 in sector 01 gives CLARO, not CLARO HOGAR, whose services are the
 * same.
 */
export const companyCoded = (code: string, sector: string): ServiceCompany | undefined =>
  SERVICE_COMPANIES.find(({ companyServiceCode, sectorCode }) => companyServiceCode === code && sectorCode === sector);

/** The bank's answers, by the last digits of the customer code. */
export const DEBTOR_REFUSALS: readonly string[] = ['0599', '0730', '0742', '2003'];
