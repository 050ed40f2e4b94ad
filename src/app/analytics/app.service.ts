import { inject, Injectable } from '@angular/core';
import { catchError, type Observable, of } from 'rxjs';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { environment } from '@env';
import { AdobeTargetService, type DeliveryAnswer } from './adobe-target.service';
import { ADOBE_TARGET } from './adobe.constants';
import type { TagVisitor } from './analytics-tag.service';

const ACTIVITY = 'activityApp';
const ACTIVITY_COUNT = 30;

type Customer = Partial<Pick<CustomerProfile, 'id' | 'subscriberCode' | 'economicGroup'>>;

/** Asks the personalisation service for the contents of a page. */
@Injectable({ providedIn: 'root' })
export class AppService {
  private readonly adobeTarget = inject(AdobeTargetService);

  /** Empty when the request fails: the page works without campaigns. */
  callAdobeTarget(url: string, customer: Customer, visitor: TagVisitor): Observable<DeliveryAnswer | undefined> {
    return this.adobeTarget
      .delivery(this.createDeliveryRequest(url, customer, visitor))
      .pipe(catchError(() => of(undefined)));
  }

  createDeliveryRequest(url: string, customer: Customer, visitor: TagVisitor) {
    const { id = '', subscriberCode = '', economicGroup } = customer;
    const mboxes = this.createMboxes(ACTIVITY, ACTIVITY_COUNT, customer, url);
    return {
      context: { channel: ADOBE_TARGET.channel, address: { url }, screen: { width: 414, height: 869 } },
      id: { marketingCloudVisitorId: visitor.cloudVisitor, customerIds: id ? customerIds(id, subscriberCode) : [] },
      experienceCloud: {
        analytics: {
          logging: 'server_side',
          supplementalDataId: visitor.supplemental,
          trackingServer: environment.adobeTarget.trackingServer,
        },
      },
      property: { token: environment.adobeTarget.propertyToken },
      execute: {
        mboxes,
        pageLoad: {
          parameters: mboxes[0]?.parameters,
          profileParameters: {
            empresas_codempresa: economicGroup ? '' : subscriberCode,
            empresas_codgrupo: economicGroup ? subscriberCode : '',
            userid: id,
          },
        },
      },
    };
  }

  createMboxes(name: string, count: number, { id = '', subscriberCode, economicGroup }: Customer, url: string) {
    const parameters = {
      Property: 'newapp',
      empresas_codempresa: economicGroup ? '' : subscriberCode,
      empresas_codgrupo: economicGroup ? subscriberCode : '',
      empresas_userid: id,
      empresas_os: 'iOS',
      empresas_page: url,
      empresas_property: 'newapp',
      'page.name': `app${url.replaceAll('/', ':')}`,
      empresas_plataforma: 'mobile',
      platform: 'mobile',
    };
    return Array.from({ length: count }, (_, at) => ({ index: at + 1, name: `${name}${at + 1}`, parameters }));
  }
}

function customerIds(id: string, code: string): object[] {
  const entries = { crm_id: id, campanas_userid: id, campanas_codeempresas: code };
  return Object.entries(entries).map(([integrationCode, value]) => ({
    integrationCode,
    id: value,
    authenticatedState: 'authenticated',
    type: 'DS',
  }));
}
