import { TRANSFER_SCHEDULES } from '../texts/transfer-schedules.constants';
import { ScheduleHelper } from './schedule.helper';

const WEDNESDAY = '2024-03-06';
const SATURDAY = '2024-03-09';

it.each([
  [WEDNESDAY, '10:15:00', 'Hoy 2:45 PM', 'Inmediato'],
  [WEDNESDAY, '13:00:00', 'Hoy 4:45 PM', 'Sgte. día útil 9:30 AM'],
  [WEDNESDAY, '08:00:00', 'Hoy 2:45 PM', 'Sgte. día útil 9:30 AM'],
  [WEDNESDAY, '00:00:00', '', ''],
  [WEDNESDAY, '09:30:00', 'Hoy 2:45 PM', ''],
  [WEDNESDAY, '12:01:00', '', 'Inmediato'],
  [WEDNESDAY, '12:50:00', 'Hoy 4:45 PM', ''],
  [WEDNESDAY, '14:31:00', '', 'Sgte. día útil 9:30 AM'],
  [WEDNESDAY, '23:59:00', 'Sgte. día útil 9:30 AM', ''],
  [WEDNESDAY, '23:59:59', '', ''],
  [SATURDAY, '10:15:00', 'Sgte. día útil 2:45 PM', 'Sgte. día útil 9:30 AM'],
  [SATURDAY, '23:59:00', '', ''],
])('on %s at %s the clearing house credits "%s", the central bank "%s"', (day, time, cce, bcr) => {
  const now = new Date(`${day}T${time}`);
  expect(ScheduleHelper.creditingTime(TRANSFER_SCHEDULES.cce, now)).toBe(cce);
  expect(ScheduleHelper.creditingTime(TRANSFER_SCHEDULES.bcr, now)).toBe(bcr);
});
