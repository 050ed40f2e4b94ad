import { type AfterViewInit, Component, computed, inject, signal, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { ReceiptOpenerService } from '@operations/receipt/receipt-opener.service';
import { TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { MainGeneralService } from '@session/main-general.service';
import { CircleProgressComponent } from '@ui/circle-progress/circle-progress.component';

const SECONDS = 5;

/**
 * Waits until the bank has the receipt of an operation, then opens the page that the flow has chosen. It does so even
 * when the user has left this page, but not after a sign-out.
 */
@Component({
  selector: 'qno-timer-screen',
  imports: [CircleProgressComponent, IonContent, IonIcon],
  templateUrl: './timer-screen.page.html',
  styleUrl: './timer-screen.page.css',
})
export class TimerScreenPage implements AfterViewInit {
  private readonly mainGeneral = inject(MainGeneralService);
  private readonly storage = inject(StorageService);
  private readonly receipts = inject(ReceiptOpenerService);

  protected readonly steps = SECONDS * 10;
  protected readonly seconds = signal(SECONDS);
  protected readonly time = computed(() => (this.seconds() > 1 ? 'segundos' : 'segundo'));
  private readonly ring = viewChild.required(CircleProgressComponent);

  constructor() {
    this.startTimer();
  }

  ngAfterViewInit(): void {
    this.ring().beginCount();
  }

  private startTimer(): void {
    const timer = setInterval(() => {
      this.seconds.update((seconds) => seconds - 1);
      if (this.seconds() > 0) return;
      clearInterval(timer);
      void this.redirectToConstancy();
    }, 1000);
  }

  private async redirectToConstancy(): Promise<void> {
    const target = this.mainGeneral.timerScreenRedirection;
    if (target && (await this.storage.get(TOKEN))) await this.receipts.open(target);
  }
}
