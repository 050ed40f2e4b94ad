import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { PhoneBackButtonService } from '@phone/phone-back-button.service';
import { KeyboardService } from './keyboard.service';

it('leads the back button to the target of the newest page, also while the page before is left', () => {
  const handlers = new Set<() => void>();
  const register = (_priority: number, handler: () => void) => {
    handlers.add(handler);
    return () => handlers.delete(handler);
  };
  const navigateByUrl = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      { provide: PhoneBackButtonService, useValue: { register } },
      { provide: Router, useValue: { navigateByUrl } },
    ],
  });
  const keyboard = TestBed.inject(KeyboardService);
  const pressBack = () => handlers.forEach((handler) => handler());

  const leaveFirst = keyboard.backButtonSubscribe();
  pressBack();
  expect(navigateByUrl).not.toHaveBeenCalled();
  keyboard.backButtonSubscribe('main/account');
  leaveFirst();
  pressBack();
  expect(navigateByUrl).toHaveBeenCalledExactlyOnceWith('main/account');
  keyboard.backButtonUnsubscribe();
  expect(handlers.size).toBe(0);
});
