import { Component, computed, inject } from '@angular/core';
import { Router } from '@angular/router';
import { IonIcon } from '@ionic/angular/ion-icon';
import { DataService } from '@shared/services/data.service';
import { mainRoutesConst } from '@shared/utils/constants/routes/main-routes.constants';

const { home, operation, authorizationCam, account } = mainRoutesConst;

/** The way between the main pages. */
@Component({
  selector: 'qno-footer-tab',
  imports: [IonIcon],
  templateUrl: './footer-tab.component.html',
  styleUrl: './footer-tab.component.css',
})
export class FooterTabComponent {
  private readonly dataService = inject(DataService);
  private readonly router = inject(Router);

  protected readonly tabs = [
    { label: 'Inicio', icon: 'home', page: home },
    { label: 'Operar', icon: 'operation', page: operation.list },
    { label: 'Autorizar', icon: 'authorization', page: authorizationCam },
    { label: 'Cuenta', icon: 'account', page: account },
  ];
  protected readonly current = computed(() => this.dataService.navegateData?.code);

  protected async goPage(path: string): Promise<void> {
    await this.router.navigateByUrl(path);
  }
}
