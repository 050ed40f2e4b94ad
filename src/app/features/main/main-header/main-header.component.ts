import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonIcon } from '@ionic/angular/ion-icon';
import { NavController } from '@ionic/angular/nav-controller';
import { DataService } from '@session/data.service';
import { HEADER_ICON } from '@ui/header/header-icon.constants';

/** The header of the main area, with the page's title or the logo. */
@Component({
  selector: 'qno-main-header',
  imports: [IonIcon],
  template: `
    <header [class.center]="data()?.titlePosition === 'center'">
      @if (data()?.showActionLeft) {
        <button
          type="button"
          [attr.aria-label]="back.label"
          [disabled]="isDisabledButton()"
          (click)="onActionLeft(data()?.fullPath)"
        >
          <ion-icon [src]="back.src" aria-hidden="true" />
        </button>
      }
      @if (data()?.title; as title) {
        <h1>{{ title }}</h1>
      } @else {
        <img src="assets/icon/logo_empresas.svg" alt="Quenora Empresas" height="28" />
      }
    </header>
  `,
  styleUrl: './main-header.component.css',
})
export class MainHeaderComponent {
  private readonly dataService = inject(DataService);
  private readonly nav = inject(NavController);

  protected readonly back = HEADER_ICON.back;
  protected readonly data = computed(() => this.dataService.navegateData);
  protected readonly isDisabledButton = toSignal(this.dataService.isDisabledLeftButtonSub());

  protected onActionLeft(fullPath?: string): void {
    if (fullPath) void this.nav.navigateBack(fullPath);
  }
}
