import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import type { ThirdKind } from '@operations/transfer-steps/transfer-steps';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { CompanyData } from '@session/company-data';
import { DataService } from '@session/data.service';
import { transferRoutesConst } from '@shared/routes/transfer-routes.constants';
import { TRANSFER_TYPE_THIRD } from '@shared/tables/transfer-types.constants';
import { ButtonGroupItemComponent } from '@ui/button-group/button-group-item.component';
import { ButtonGroupComponent } from '@ui/button-group/button-group.component';
import { ButtonComponent } from '@ui/button/button.component';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { TransferData } from '../transfer-data';
import { TransferNavigationService } from '../transfer-navigation.service';
import { DestinationOtherFormComponent } from './destination-other-form.component';
import { DestinationQnoFormComponent } from './destination-qno-form.component';
import type { DestinationForm } from './found-destination';

const { qno, other } = TRANSFER_TYPE_THIRD;
const NOTHING = { destinationForm: null, bank: null, beneficiary: null };

/** Destination page: an account at this bank or at another one. */
@Component({
  selector: 'qno-transfer-destination',
  imports: [
    ButtonComponent,
    ButtonGroupComponent,
    ButtonGroupItemComponent,
    DestinationOtherFormComponent,
    DestinationQnoFormComponent,
    FooterComponent,
    HeaderComponent,
    IonContent,
    ReactiveFormsModule,
  ],
  templateUrl: './transfer-destination.page.html',
})
export class TransferDestinationPage {
  private readonly data = inject(TransferData);
  private readonly dataService = inject(DataService);
  private readonly company = inject(CompanyData);
  private readonly navigation = inject(TransferNavigationService);
  private readonly collector = inject(CollectorPluginService);
  private readonly nav = inject(NavController);

  protected readonly kinds = [other, qno];
  protected readonly transferTypeThirdControl = new FormControl<ThirdKind>(other.code, { nonNullable: true });
  /** The visible form. Each visit creates a new one, which reads the stored values. */
  protected readonly visits = signal<readonly { readonly kind: ThirdKind }[]>([]);
  private readonly group = viewChild(ButtonGroupComponent);
  private readonly form = viewChild<DestinationForm>('form');
  private readonly destination = computed(() => this.form()?.destination());
  protected readonly dataValid = computed(() => this.destination() !== undefined);
  private target = false;

  constructor() {
    pageVisit({ enter: () => this.restoreForm(), back: () => this.onBack() });
  }

  private async restoreForm(): Promise<void> {
    this.dataService.frecuentAdobe = null;
    this.target = (await this.company.read('target')).target === 'target';
    await this.navigation.keepKindOfAddress();
    const { thirdTransferType: kind = other.code } = await this.data.read('thirdTransferType');
    this.transferTypeThirdControl.setValue(kind);
    this.group()?.buttonSelected();
    this.visits.set([{ kind }]);
  }

  /** Clears the stored destination when the user changes between this bank and others. */
  protected async updateData(): Promise<void> {
    await this.data.keep({ thirdTransferType: other.code, ...NOTHING });
    const kind = this.transferTypeThirdControl.value;
    if (kind !== this.visits()[0]?.kind) this.visits.set([{ kind }]);
  }

  protected async onContinue(): Promise<void> {
    const thirdTransferType = this.transferTypeThirdControl.value;
    await this.data.keep({ ...NOTHING, ...this.destination(), thirdTransferType });
    // Name and fees belong to the previous destination.
    await this.data.forget('frequent', 'commission');
    if (thirdTransferType === qno.code) this.collector.sendContext('ZOVA_TRANSFER_THIRD');
    await this.navigation.goForward();
  }

  protected async onBack(): Promise<void> {
    if (!this.target) return this.navigation.goBack();
    await this.company.forget('target');
    await this.nav.navigateBack(transferRoutesConst.home.fullPath);
  }
}
