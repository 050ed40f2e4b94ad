import { booleanAttribute, Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { HEADER_ICON, type HeaderIconName } from './header-icon.constants';

/** Top bar of a page, a modal or a sheet. It only reports taps: the screen decides what happens. */
@Component({
  selector: 'qno-header',
  imports: [IonIcon],
  templateUrl: './header.component.html',
  styleUrl: './header.component.css',
  // Without this, the browser would show the title as a tooltip.
  host: { '[attr.title]': 'null' },
})
export class HeaderComponent {
  readonly title = input<string | null>();
  readonly showActionLeft = input(false, { transform: booleanAttribute });
  readonly iconLeft = input<HeaderIconName>('back');
  readonly showActionRight = input(false, { transform: booleanAttribute });
  readonly iconRight = input<HeaderIconName>('close');
  readonly titleRight = input<string | null>();
  /** With `white`, the text button is grey, because it has nothing to do yet. */
  readonly titleRightColor = input<'white' | 'primary'>('white');
  readonly borderBottom = input(false, { transform: booleanAttribute });

  readonly qnoActionLeft = output<Event>();
  readonly qnoActionRight = output<Event>();

  protected readonly icons = HEADER_ICON;
  protected readonly changeIcon = HeaderComponent.changeIcon;

  /** The picture of an icon, or "" for an unknown name. */
  static changeIcon(name: string): string {
    return name in HEADER_ICON ? HEADER_ICON[name as HeaderIconName].src : '';
  }
}
