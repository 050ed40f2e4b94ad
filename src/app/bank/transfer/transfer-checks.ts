/*
 * Describes what is sent to the bank to ask two things about a transfer: whether it repeats a
 * recent one, and whose signatures it needs. The duplicate requests share the charge product and
 * the amount and differ in how they name the destination. `TransferService` passes each kind to an
 * endpoint of its own.
 */
import type { Amount } from '@bank/operation';

interface TransferToCheck<Destination> {
  readonly chargeProduct: { readonly idProduct: string };
  readonly destination: Destination;
  readonly transaction: Amount;
}

/* Asks whether the company has sent the same transfer shortly before. */
export type OwnDuplicateRequest = TransferToCheck<{ readonly idProduct: string }>;
export type ThirdDuplicateRequest = TransferToCheck<{
  readonly accountNumber: string;
  readonly accountType: string;
  readonly currency: string;
}>;
export type CceDuplicateRequest = TransferToCheck<{ readonly cci: string }>;
export interface BcrDuplicateRequest extends CceDuplicateRequest {
  /**
   * `deferredDate` must be present but can only be null, so this request can't carry a date.
   */
  readonly transaction: Amount & { readonly deferredDate: null; readonly executionType: string };
  readonly details: {
    readonly beneficiaryDocumentNumber: string;
    readonly beneficiaryDocumentType: string;
    readonly beneficiaryName: string;
  };
}

/** Asks who may sign, for an account or for a company. */
export interface CombinationsRequest {
  readonly amounts: readonly Amount[];
  readonly idChargeProduct?: string;
  readonly companyID?: string;
  readonly ticketExchangeRate?: string;
  readonly transactionType: string;
  readonly originCurrency?: string;
}

export interface SignatureCombination {
  /**
   * The entries are `unknown`, so code that looks inside one has to narrow it first.
   */
  readonly signatures: readonly unknown[];
}

/** Whether the user's signature is enough. */
export interface SingleSignatureRequest {
  readonly amounts: readonly Amount[];
  readonly idChargeProduct: string;
  readonly ticketExchangeRate?: string;
  readonly transactionType: string;
  readonly destinationAccount?: string;
  readonly companyIDSelected: string;
}
