import { Component, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { NavController } from '@ionic/angular/nav-controller';
import { finalize } from 'rxjs';
import type { AccountStatement } from '@bank/product/account-statement-email-request';
import { isAccount } from '@bank/product/is-account';
import type { ProductDetail } from '@bank/product/product-detail';
import { ProductService } from '@bank/product/product.service';
import { BottomSheetService } from '@operations/bottom-sheet/bottom-sheet.service';
import { PhoneSharingService } from '@phone/phone-sharing.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { accountPersonalizationRoutesConst } from '@shared/routes/account-personalization-routes.constants';
import { PRODUCT_TYPE } from '@shared/tables/product-type.constants';
import { AlertType } from '@shared/texts/alert.types';
import { MESSAGE } from '@shared/texts/message.constants';
import { MESSAGE_TOAST } from '@shared/texts/message-toast.constants';
import { AccountNumberComponent } from '@ui/account-number/account-number.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FittedAmountComponent } from '@ui/fitted-amount/fitted-amount.component';
import { oneAtATime } from '@ui/page/one-at-a-time';
import { untilNavigation } from '@ui/page/until-navigation';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { OrDashPipe } from '@ui/pipes/or-dash.pipe';
import { ProductTypePipe } from '@ui/pipes/product-type.pipe';
import { UnitPipe } from '@ui/pipes/unit.pipe';
import { ProductData } from '../product-data';
import { SendAccountStatementModalComponent } from '../send-account-statement-modal/send-account-statement-modal.component';

/** Height of the statement sheet in pixels, by its rows of months. From three months on it has a checkbox for all. */
const ROW_MONTHS = { oneRow: 261, oneRowWithText: 292, twoRow: 351, threeRow: 441, fourRow: 476 } as const;

/** The card with the balance and the numbers of a product, and its actions. */
@Component({
  selector: 'qno-product-detail-header',
  imports: [AccountNumberComponent, FittedAmountComponent, IonIcon, MoneyPipe, ProductTypePipe, UnitPipe, OrDashPipe],
  templateUrl: './product-detail-header.component.html',
  styleUrl: './product-detail-header.component.css',
})
export class ProductDetailHeaderComponent {
  private readonly productService = inject(ProductService);
  private readonly sharing = inject(PhoneSharingService);
  private readonly alertService = inject(AlertService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly loading = inject(LoadingService);
  private readonly data = inject(ProductData);
  private readonly fullSheets = inject(FullSheetService);
  private readonly bottomSheets = inject(BottomSheetService);
  private readonly nav = inject(NavController);
  private readonly untilNavigation = untilNavigation();

  /** Undefined until the bank answers. */
  readonly productDetail = input<ProductDetail>();

  protected readonly types = PRODUCT_TYPE;
  protected readonly isAccount = isAccount;

  /** A missing number is left out. */
  protected async shareAccount({ description, identifier, extraInfo }: ProductDetail): Promise<void> {
    const lines = [
      identifier && `Mi número de ${description ?? 'cuenta'} en Quenora es: ${identifier}. `,
      extraInfo?.cci && `Mi número de Cuenta Interbancaria (CCI) en Quenora es: ${extraInfo.cci}`,
    ].filter(Boolean);
    if (lines.length) await this.sharing.shareText(lines.join('\n'));
    else await this.alertService.warn(MESSAGE.unexpectedError);
  }

  protected async copyAccount({ type, description, identifier }: ProductDetail): Promise<void> {
    if (!identifier) return void this.alertService.warn(MESSAGE.unexpectedError);
    const name = type === PRODUCT_TYPE.mutualFund.value ? 'Contrato de Fondos Mutuos' : (description ?? 'cuenta');
    const text = `Mi número de ${name} en Quenora es: ${identifier}`;
    const copied = await this.sharing.copyText(text).then(
      () => true,
      () => false,
    );
    await this.alertService.toastShow(
      copied
        ? { type: AlertType.success, message: 'Copiado', duration: 3000 }
        : { ...MESSAGE_TOAST.accountCopyError, type: AlertType.warning },
    );
  }

  protected async showAccountDetailModal(accountDetail: ProductDetail): Promise<void> {
    const component = import('../account-detail-modal/account-detail-modal.component').then(
      (code) => code.AccountDetailModalComponent,
    );
    await this.fullSheets.open(component, 'Detalle de la cuenta', { accountDetail });
  }

  protected getAccountStatement({ id }: ProductDetail): void {
    if (this.loading.isLoading) return;
    void this.loading.show();
    this.productService
      .accountStatements(id)
      .pipe(
        finalize(() => void this.loading.dismiss()),
        this.untilNavigation(),
      )
      .subscribe({
        next: ({ data }) => void this.showAccountStatementModal(id, data),
        error: (failure: unknown) => void this.globalHandle.handlePageError(failure),
      });
  }

  private async showAccountStatementModal(
    accountId: string,
    accountStatement: readonly AccountStatement[],
  ): Promise<void> {
    if (!accountStatement.length) {
      await this.alertService.dialogShow(MESSAGE.accountStatus);
      return;
    }
    const look = {
      label: 'Compartir estado de cuenta',
      content: heightOf(accountStatement.length),
      nextContent: ROW_MONTHS.oneRow,
    };
    await this.bottomSheets.open(
      SendAccountStatementModalComponent,
      {
        accountId,
        accountStatement,
        initialBreakpoint: this.bottomSheets.breakpoint(look.content),
        emailBreakpoint: this.bottomSheets.breakpoint(look.nextContent),
      },
      look,
    );
  }

  protected readonly goToEditAccount = oneAtATime(async ({ id }: ProductDetail) => {
    await this.data.keep({ accountId: id });
    await this.nav.navigateForward(accountPersonalizationRoutesConst.editAccount.fullPath);
  });
}

function heightOf(statements: number): number {
  if (statements === 3) return ROW_MONTHS.oneRowWithText;
  const rows = [ROW_MONTHS.oneRow, ROW_MONTHS.twoRow, ROW_MONTHS.threeRow];
  return rows[Math.ceil(statements / 3) - 1] ?? ROW_MONTHS.fourRow;
}
