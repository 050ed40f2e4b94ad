/*
 * Takes a draw from the user's confirmation to the receipt. `begin` must come first: it reads the
 * stored draw and asks about a possible repeat. `send` then has the selfie checked and, only if
 * that succeeds, passes the draw to `save`; a refused check ends in `refuse`, which counts certain
 * failures. The outcome recorded through DuplicatedService ties attempts together, since `begin`
 * consults that service before the next one.
 */
import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { firstValueFrom, takeUntil } from 'rxjs';
import type { ApiAnswer, ApiFailure, ApiRefusal } from '@bank/api-answer';
import type { SavedLineTurn, SaveLineTurnRequest } from '@bank/credit/line-turn';
import { LineTurnService } from '@bank/credit/line-turn.service';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { CustomerService } from '@bank/customer/customer.service';
import type { FaceCheckRequest } from '@bank/customer/face-check';
import { DuplicatedService } from '@operations/confirm-sheet/duplicated.service';
import { readFailedSave } from '@operations/confirm-sheet/save-outcome';
import { type FaceCaptureStep, FaceCaptureService } from '@operations/face-capture/face-capture.service';
import { SELFIES_LOCKED } from '@operations/face-capture/selfies-locked.constants';
import { ReceiptOpenerService } from '@operations/receipt/receipt-opener.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { MessageHelper } from '@session/errors/message.helper';
import { SessionEndService } from '@session/session-end.service';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { CODE_ERROR } from '@shared/texts/code-error.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Draw } from '../draw';
import { DrawData } from '../draw-data';

/**
 * Required removes the optional marks, so a face that lacks a part doesn't compile as an argument
 * of `send`.
 */
type Face = Required<FaceCheckRequest['face']>;

const { bioServiceIntermittent, bioServiceIntermittentLimit } = CODE_ERROR;
/** After this many failed face checks, the user can't try again here. */
const MAX_FAILURES = 3;
/** Identifies a draw by its credit line, without the amount: another amount would be a second draw too. */
const operationOf = ({ creditNumber }: Draw): string => `Línea revolvente ${creditNumber}`;

/** Checks the selfie and sends the draw: once, and only while the page is shown. */
@Injectable()
export class SendDrawService {
  private readonly customerService = inject(CustomerService);
  private readonly lineTurn = inject(LineTurnService);
  private readonly faceCapture = inject(FaceCaptureService);
  private readonly duplicated = inject(DuplicatedService);
  private readonly receipt = inject(ReceiptOpenerService);
  private readonly data = inject(DrawData);
  private readonly encryption = inject(EncryptionService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);

  /**
   * Lives as long as this service, which the page component provides itself, so a new page
   * instance starts again from 0.
   */
  private count = 0;

  /** Reads the draw. `undefined` when it may already be sent and the user doesn't want to send it again. */
  async begin(): Promise<Draw | undefined> {
    const { draw, saveResponse } = await this.data.read('draw', 'saveResponse');
    if (!draw) return undefined;
    // A stored answer means this flow has already sent a draw, so the question is asked outright.
    // Without one, the check goes by the credit line and can find an earlier attempt.
    const isWanted = saveResponse
      ? await this.duplicated.showDuplicatedAlert()
      : await this.duplicated.confirmIfRepeated(operationOf(draw));
    await this.loading.dismiss();
    return isWanted ? draw : undefined;
  }

  async send(draw: Draw, face: Face, step: FaceCaptureStep): Promise<void> {
    const customer = await this.encryption.decryptData<CustomerProfile>(CUSTOMER);
    // The bank needs the user's id for the draw, and the document to know whose face it should be.
    if (!customer?.id || !customer.numberDocument) return this.refuse(undefined, step);
    const check = { ...this.faceCapture.request(face, customer.numberDocument, customer.fullName), event: true };
    try {
      // The end of the session completes the stream, which leaves `ask` without an answer, so the
      // draw isn't sent.
      const validation = this.customerService.biometricValidation(check).pipe(takeUntil(this.sessionEnd.ended$));
      if (!(await step.visit.ask(validation))) return;
    } catch (failure) {
      // Nothing has been sent at this point, so no outcome needs to be recorded.
      return this.refuse((failure as ApiFailure).error, step);
    }
    await this.save(draw, Number(customer.id), step);
  }

  private async refuse(refusal: ApiRefusal | null | undefined, { release }: FaceCaptureStep): Promise<void> {
    // Only this code counts. With two such failures, a refusal for another reason leaves the count
    // at 2 and keeps its own code; a third one makes it 3, and the limit code replaces the bank's
    // in the message and sends the user home.
    if (refusal?.errorCode === bioServiceIntermittent) this.count += 1;
    const errorCode = this.count === MAX_FAILURES ? bioServiceIntermittentLimit : refusal?.errorCode;
    // Unlocks the page before the warning, so the user can try again unless the code ends the
    // tries.
    release();
    await this.alertService.warn(MessageHelper.get({ ...refusal, errorCode }));
    const endsTries = errorCode === bioServiceIntermittentLimit || SELFIES_LOCKED.includes(errorCode);
    if (endsTries) await this.nav.navigateRoot(mainRoutesConst.home.fullPath);
  }

  private async save(draw: Draw, userID: number, { visit, release }: FaceCaptureStep): Promise<void> {
    const operation = operationOf(draw);
    // Recorded before the request goes out, so an interruption from here on leaves the outcome as
    // unknown rather than unrecorded.
    await this.duplicated.markOutcome(operation, 'unknown');
    let saveResponse: ApiAnswer<SavedLineTurn>;
    try {
      // Unlike the face check, this request isn't tied to the visit or the session: once sent, its
      // result is awaited even if the user leaves, so a definite failure can still be recorded.
      saveResponse = await firstValueFrom(this.lineTurn.saveLine(requestOf(draw, userID)));
    } catch (failure) {
      const { outcome, refusal } = readFailedSave(failure);
      // When the failure doesn't tell whether the bank took the draw, the 'unknown' set above
      // stands.
      if (outcome !== 'unknown') await this.duplicated.markOutcome(operation, 'not done');
      release();
      if (visit.isShown) await this.globalHandle.handleError({ error: refusal }, true);
      return;
    }
    // The user has left the page and hasn't seen the result, so the outcome stays unknown.
    if (!visit.isShown) return;
    // Stored before the outcome becomes 'known': if storing fails, the draw still counts as
    // unknown. From now on `begin` finds this answer and asks before another send.
    await this.data.keep({ saveResponse });
    await this.duplicated.markOutcome(operation, 'known');
    release();
    await this.receipt.open(mainRoutesConst.operation.lineTurnConstancy.fullPath);
  }
}

/**
 * Turns the stored draw into the bank's format. Account '200-1' becomes '2001', and an amount of
 * 5000 or '5000.00' becomes '5000.00', since the form may hold a number or a text.
 */
const requestOf = (draw: Draw, userID: number): SaveLineTurnRequest => ({
  businessId: draw.selectedChargeAccount.identifier.replace('-', ''),
  amount: Number(draw.form.amount).toFixed(2),
  creditNumber: draw.creditNumber,
  userID,
  servicePointID: draw.servicePointId,
  companyId: draw.companyUniqueCode,
});
