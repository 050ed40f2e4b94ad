/*
 * Puts the opening hours and a row for each contact into one HTML message, and shows it as a
 * dialog of the alert service. The type picks the title and the contacts; the hours are the same
 * for each type.
 */
import { inject, Injectable } from '@angular/core';
import { COMPANY_CONTACT, type CompanyContact } from '@shared/texts/company-contact.constants';
import { AlertService } from './alert.service';

const { phoneLima, phoneProvince, schedule, whatsApp } = COMPANY_CONTACT;
const PHONE_CONTACTS = [phoneLima, phoneProvince];
const HELP_CONTACTS = [...PHONE_CONTACTS, whatsApp];

/**
 * The keys are the types that `show` accepts. `help` is the one that also offers WhatsApp.
 */
const SHEETS = {
  help: { title: '¿Necesitas ayuda?', contacts: HELP_CONTACTS },
  phone: { title: 'Banca Fonvia Empresas', contacts: PHONE_CONTACTS },
  contact: { title: '¿Necesitas ayuda?', contacts: PHONE_CONTACTS },
} as const;

/**
 * The texts go into the markup unchanged, and `value` must be a whole link with its scheme, such
 * as `tel:`.
 */
const row = ({ title, label, value, actionLabel }: CompanyContact): string =>
  `<div class="dialog-contact"><span>${title}</span><b>${label}</b><a href="${value}">${actionLabel}</a></div>`;

/** Shows the bank's phone numbers and hours. */
@Injectable({ providedIn: 'root' })
export class SupportLinkModalService {
  private readonly alerts = inject(AlertService);

  /** Answers true when the user taps the first button. */
  async show(type: keyof typeof SHEETS): Promise<boolean> {
    const { title, contacts } = SHEETS[type];
    const message =
      '<p>Estos son los horarios de atención de nuestra Banca Fonvia Empresas:</p>' +
      `<ul><li>Lunes a Viernes: <b>${schedule.weekday}</b></li><li>Sábados: <b>${schedule.saturday}</b></li></ul>` +
      contacts.map(row).join('');
    const { role } = await this.alerts.dialogShow({ title, message });
    // A dialog that closes with another role gives false.
    return role === 'primary';
  }
}
