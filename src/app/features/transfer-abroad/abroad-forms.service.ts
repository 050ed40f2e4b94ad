import { inject, Injectable } from '@angular/core';
import { TRANSFER_ABROAD } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import type { Beneficiary, CompanyForm, Recipient } from './abroad-records';

export interface AbroadForms {
  readonly company: CompanyForm;
  readonly beneficiary: Beneficiary;
  readonly recipient: Recipient;
}
export type FormName = keyof AbroadForms;

const { companyForm, companyFormValid, beneficiaryForm, beneficiaryFormValid, recipientForm, recipientFormValid } =
  TRANSFER_ABROAD;
const KEYS = {
  company: { data: companyForm, valid: companyFormValid },
  beneficiary: { data: beneficiaryForm, valid: beneficiaryFormValid },
  recipient: { data: recipientForm, valid: recipientFormValid },
} as const;

/** Stores what the user has entered in the three forms of a transfer abroad. */
@Injectable({ providedIn: 'root' })
export class AbroadFormsService {
  private readonly storage = inject(StorageService);

  async read<Name extends FormName>(form: Name): Promise<AbroadForms[Name] | undefined> {
    return (await this.storage.get<AbroadForms[Name]>(KEYS[form].data)) ?? undefined;
  }

  /** Whether the stored data passed all rules of its form. Undefined if the user has not entered any. */
  async isValid(form: FormName): Promise<boolean | undefined> {
    return (await this.storage.get<boolean>(KEYS[form].valid)) ?? undefined;
  }

  async keep<Name extends FormName>(form: Name, data: AbroadForms[Name], isValid: boolean): Promise<void> {
    await this.storage.set(KEYS[form].data, data);
    await this.storage.set(KEYS[form].valid, isValid);
  }

  /** Stores data of a frequent transfer. Its form has not checked it yet. */
  async fill<Name extends FormName>(form: Name, data: AbroadForms[Name]): Promise<void> {
    await this.storage.set(KEYS[form].data, data);
  }

  /** The bank has accepted the transfer. It must not be sent again. */
  isSent(): Promise<boolean> {
    return this.storage.exists(TRANSFER_ABROAD.saveResponse);
  }
}
