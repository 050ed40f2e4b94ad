import { type AfterViewInit, Component, DestroyRef, inject, input, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TokenService } from '@bank/token/token.service';
import { MESSAGE_SESSION } from '@shared/texts/message-session.constants';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { CircleProgressComponent } from '@ui/circle-progress/circle-progress.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { TokenTermsConditionsModalService } from '../token-terms-conditions-modal/token-terms-conditions-modal.service';

const NO_CODE = '000000';

/** Shows the code of this phone's digital token, and a new one each minute. */
@Component({
  selector: 'qno-token-generation-block',
  imports: [CardMessageComponent, CircleProgressComponent],
  templateUrl: './token-generation-block.component.html',
  styleUrl: './token-generation-block.component.css',
})
export class TokenGenerationBlockComponent implements AfterViewInit {
  private readonly tokenService = inject(TokenService);
  private readonly alertService = inject(AlertService);
  private readonly terms = inject(TokenTermsConditionsModalService);
  private readonly destroyRef = inject(DestroyRef);

  readonly userName = input('');

  protected readonly tokenValue = signal(NO_CODE);
  protected readonly countTimer = signal(60);
  private readonly ring = viewChild.required(CircleProgressComponent);

  ngAfterViewInit(): void {
    this.requestCode();
  }

  protected requestCode(): void {
    this.tokenService
      .generateOTP()
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe({
        next: ({ status, body }) => (status ? this.showCode(body) : this.stop()),
        error: () => this.stop(),
      });
  }

  private showCode(code: string): void {
    this.tokenValue.set(code);
    this.ring().beginCount();
  }

  private stop(): void {
    this.tokenValue.set(NO_CODE);
    void this.alertService.warn(MESSAGE_SESSION.unexpectedError);
  }

  protected showTokenTermsAndCondition(): void {
    void this.terms.presentModal();
  }
}
