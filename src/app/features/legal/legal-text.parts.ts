import { COMPANY_INFO } from '@shared/texts/company-info.constants';

const { phoneLima, phoneProvince } = COMPANY_INFO;

/** Each text becomes a paragraph. */
export const paragraphs = (...texts: readonly string[]) => texts.map((text) => `<p>${text}</p>`).join('');

/** A link that shows its own address. */
export const link = ({ url, label }: { readonly url: string; readonly label: string }) =>
  `<a href="${url}" target="_blank" rel="noopener noreferrer">${label}</a>`;

export const PHONES = `(${phoneLima.title} <b>${phoneLima.label}</b>, ${phoneProvince.title} <b>${phoneProvince.label}</b>)`;
