import { openingSteps } from './opening-steps';

const tray = (trayStatus: string, createdDate = '2024-12-30 15:07:00') => ({
  trayName: 'PODERES',
  trayStatus,
  createdDate,
});
const dates = (trayStatus: string, createdDate?: string) =>
  openingSteps([tray(trayStatus, createdDate)]).steps.map(({ date }) => date);

describe('openingSteps', () => {
  it('tells when the account was asked for, and how long the check of the powers may take', () => {
    expect(dates('PENDIENTE')).toEqual(['Realizado: 30/12/2024 - 3:07 PM', 'Plazo de fecha: 01/01/25']);
    expect(dates('RECHAZADO')).toEqual(['Realizado: 30/12/2024 - 3:07 PM', undefined]);
    expect(dates('EN_CURSO', 'pronto')).toEqual(['', '']);
  });

  it.each([
    ['REGULARIZADO', 2, false],
    ['OBSERVADO', 2, true],
    ['COMPLETADO', 0, false],
  ])('%s: %i steps', (trayStatus, steps, error) => {
    const opening = openingSteps([tray(trayStatus)]);
    expect([opening.steps.length, opening.error]).toEqual([steps, error]);
  });
});
