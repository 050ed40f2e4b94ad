import { ApplicationRef, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { provideIonicAngular } from '@ionic/angular/provide';
import { FullSheetService } from './full-sheet.service';

@Component({ template: '{{ title.length }}' })
class BrokenSheet {
  protected readonly title = undefined as unknown as string;
}

it('leaves neither a sheet nor an overlay when the sheet cannot be drawn', async () => {
  TestBed.configureTestingModule({ providers: [provideIonicAngular(), provideRouter([])] });
  const views = TestBed.inject(ApplicationRef).viewCount;
  await expect(TestBed.inject(FullSheetService).open(BrokenSheet, 'Detalle')).rejects.toThrow(TypeError);
  await vi.waitFor(() => expect(document.querySelector('ion-modal, ion-loading')).toBeNull());
  // Otherwise Angular would fail at every later change of any page.
  expect(TestBed.inject(ApplicationRef).viewCount).toBe(views);
});
