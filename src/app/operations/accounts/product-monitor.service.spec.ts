/*
 * Checks how `params()` turns the phone's device data into the text for the bank.
 */
import { TestBed } from '@angular/core/testing';
import { MonitorService } from '@phone/device/monitor.service';
import { ProductMonitorService } from './product-monitor.service';

// A text with a filled `Geoip`, or one that can't be parsed, passes unchanged. Otherwise an empty
// `Geoip` is removed and the rest is written anew, which also drops the spaces.
it.each([
  ['a text with its place', '{ "Geoip": "PE", "os": 1 }', '{ "Geoip": "PE", "os": 1 }'],
  ['a text with an empty place', '{ "Geoip": "", "os": 1 }', '{"os":1}'],
  ['a record', { Geoip: null, os: 1 }, '{"os":1}'],
  ['something unreadable', 'os 1', 'os 1'],
  ['nothing', undefined, ''],
])('sends %s as a text', async (_what, data, monitor) => {
  const phone = { provide: MonitorService, useValue: { monitorResponse: async () => data } };
  TestBed.configureTestingModule({ providers: [phone] });
  expect(await TestBed.inject(ProductMonitorService).params()).toEqual({ monitor, sendPM: true });
});
