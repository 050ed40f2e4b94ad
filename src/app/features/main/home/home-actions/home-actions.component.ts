import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonIcon } from '@ionic/angular/ion-icon';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { DataService } from '@session/data.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { WayBackData } from '@session/way-back-data';
import { TitleCasePipe } from '@ui/pipes/title-case.pipe';
import { ACTION, HOME_ACTIONS } from '../../home-actions.constants';
import { HomeService } from '../home.service';

type Action = (typeof HOME_ACTIONS)[number];

/** Greets the user and links to the most important operations. */
@Component({
  selector: 'qno-home-actions',
  imports: [IonIcon],
  templateUrl: './home-actions.component.html',
  styleUrl: './home-actions.component.css',
})
export class HomeActionsComponent {
  private readonly dataService = inject(DataService);
  private readonly wayBack = inject(WayBackData);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly router = inject(Router);
  protected readonly home = inject(HomeService);

  protected readonly actions = HOME_ACTIONS;
  protected readonly name = computed(() => firstName(this.home.customer()?.fullName ?? ''));
  /** Whether the user has an account to transfer or pay from. */
  private readonly state = toSignal(this.dataService.accountExistChange(), { initialValue: false });

  protected isInert({ code }: Action): boolean {
    return code !== ACTION.movement && !this.state();
  }

  protected async navigate(action: Action): Promise<void> {
    const { code, path, label } = action;
    this.analityc.SendAcctionData({
      category: 'Accesos directo - Home',
      action: 'click',
      label,
      detail: '',
      typeElement: 'button',
      module: 'Home',
      location: 'App:home',
      step: '',
    });
    if (this.isInert(action)) return;
    await this.wayBack.keep({ [code]: this.router.url });
    await this.globalHandle.redirectTo(path);
  }
}

/** The bank has names in capitals: "ANA-MARÍA ROJAS" becomes "Ana-María". */
const firstName = (fullName: string): string => new TitleCasePipe().transform(fullName.split(' ')[0]);
