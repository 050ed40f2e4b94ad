import { Component, computed, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { firstValueFrom } from 'rxjs';
import { CompanyService } from '@bank/customer/company.service';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { AccountData } from '@features/account/account-data';
import { userRole } from '@features/account/user-role';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { SessionEndService } from '@session/session-end.service';
import { accountRoutesConst } from '@shared/routes/account-routes.constants';
import { MESSAGE_SESSION } from '@shared/texts/message-session.constants';
import { AvatarComponent } from '@ui/avatar/avatar.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { MenuRowComponent } from '@ui/menu-row/menu-row.component';
import { pageVisit } from '@ui/page/page-visit';

const { profile, contact, configuration } = accountRoutesConst;

/** Shows the signed-in user, with links to the profile, the bank's contacts, the settings and the sign-out. */
@Component({
  selector: 'qno-account',
  imports: [AvatarComponent, IonContent, MenuRowComponent],
  templateUrl: './account.page.html',
  styleUrl: './account.page.css',
})
export class AccountPage {
  private readonly encryption = inject(EncryptionService);
  private readonly data = inject(AccountData);
  private readonly companyService = inject(CompanyService);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly router = inject(Router);
  private readonly visit = pageVisit({ enter: () => this.load(), back: () => undefined });

  /** Undefined until it is loaded, null when it is unreadable. */
  private readonly customer = signal<CustomerProfile | null | undefined>(undefined);
  protected readonly fullName = computed(() => this.customer()?.fullName ?? '');
  protected readonly role = computed(() => {
    const customer = this.customer();
    if (customer === undefined) return '';
    return customer?.admin || customer?.representativeLegal ? userRole(customer) : 'Usuario consulta';
  });

  protected readonly entries = [
    { label: 'Mi Perfil', icon: 'account', leadsOn: true, run: () => this.open(profile.fullPath) },
    { label: 'Contáctanos', icon: 'ayuda_contacto', leadsOn: true, run: () => this.contact() },
    { label: 'Configuraciones', icon: 'config', leadsOn: true, run: () => this.open(configuration.fullPath) },
    { label: 'Cerrar sesión', icon: 'logout', leadsOn: false, run: () => this.confirmLogout() },
  ];

  private async load(): Promise<void> {
    this.customer.set(await this.encryption.decryptData<CustomerProfile>(CUSTOMER));
  }

  private open(path: string): Promise<boolean> {
    return this.router.navigateByUrl(path);
  }

  /** The contact page shows the company's executive, who is stored here. */
  private async contact(): Promise<void> {
    await this.loading.show();
    const request = this.companyService.ejecutive().pipe(this.visit.whileShown());
    try {
      const answer = await firstValueFrom(request, { defaultValue: undefined });
      if (!answer) return;
      await this.data.keep({ executive: answer.data });
      await this.open(contact.fullPath);
    } catch (failure) {
      await this.globalHandle.handleError(failure, true);
    } finally {
      await this.loading.dismiss();
    }
  }

  private async confirmLogout(): Promise<void> {
    const { role } = await this.alertService.warn(MESSAGE_SESSION.sesionLogout);
    if (role === 'primary') await this.sessionEnd.signOut();
  }
}
