import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { FrequentFilterModalComponent } from './frequent-filter-modal.component';

it('starts only one operation, but allows another try after a failure', async () => {
  TestBed.configureTestingModule({ providers: [provideIonicAngular()] });
  const answers: ((isBegun: boolean) => void)[] = [];
  const begun: string[] = [];
  const fixture = TestBed.createComponent(FrequentFilterModalComponent<string>);
  fixture.componentRef.setInput('messageDelete', {});
  fixture.componentRef.setInput(
    'frequentList',
    ['Hilos', 'Botones'].map((name) => ({ id: name, name, frequent: name })),
  );
  fixture.componentRef.setInput('begins', (name: string) => {
    begun.push(name);
    return new Promise((answer) => answers.push(answer));
  });
  await fixture.whenStable();
  const [yarn, buttons] = (fixture.nativeElement as HTMLElement).querySelectorAll<HTMLElement>('.begin');
  yarn?.click();
  buttons?.click();
  expect(begun).toEqual(['Hilos']);
  answers[0]?.(false);
  await fixture.whenStable();
  buttons?.click();
  expect(begun).toEqual(['Hilos', 'Botones']);
});
