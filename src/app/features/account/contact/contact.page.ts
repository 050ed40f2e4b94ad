import { Component, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import type { Executive } from '@bank/customer/executive';
import { PhoneBrowserService } from '@phone/phone-browser.service';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { SupportLinkModalService } from '@ui/dialogs/support-link-modal.service';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { AccountData } from '../account-data';

/** The bank sends this name for companies without an executive. */
const NO_EXECUTIVE = 'SOLUCIÓN TERVANA';

/** Shows how to contact the bank and the company's executive. */
@Component({
  selector: 'qno-contact',
  imports: [DetailRowComponent, HeaderComponent, IonContent],
  templateUrl: './contact.page.html',
  styleUrl: './contact.page.css',
})
export class ContactPage {
  private readonly data = inject(AccountData);
  private readonly browser = inject(PhoneBrowserService);
  private readonly supportLinkModal = inject(SupportLinkModalService);
  private readonly nav = inject(NavController);

  protected readonly cards = [
    {
      text: 'Consulta tus dudas con nuestra asistente virtual Velmi Empresas aquí.',
      image: 'assets/images/watsapp_contacto.svg',
      open: () => this.browser.openOutside(COMPANY_INFO.whatsApp.value),
    },
    {
      text: 'Contáctate vía llamada con nuestra Banca Fonvia Empresas aquí.',
      image: 'assets/images/audifono.svg',
      open: () => this.supportLinkModal.show('contact'),
    },
  ];

  private readonly ejecutive = signal<Executive | undefined>(undefined);
  protected readonly executive = computed(() => {
    const ejecutive = this.ejecutive();
    return ejecutive?.name?.toUpperCase() === NO_EXECUTIVE ? null : ejecutive;
  });
  protected readonly contacts = computed(() => {
    const { name, phoneNumber, email } = this.executive() ?? {};
    return [
      { label: 'EJECUTIVO DE NEGOCIO', value: name },
      { label: 'TELÉFONO', value: phoneNumber, link: 'tel:' },
      { label: 'CORREO ELECTRÓNICO', value: email, link: 'mailto:' },
    ].filter(({ value }) => value);
  });

  constructor() {
    pageVisit({ enter: () => this.onInit(), back: () => this.goBack() });
  }

  private async onInit(): Promise<void> {
    this.ejecutive.set((await this.data.read('executive')).executive);
  }

  protected goBack(): void {
    void this.nav.navigateBack(mainRoutesConst.account.fullPath);
  }
}
