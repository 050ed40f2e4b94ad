import { inject, Injectable } from '@angular/core';
import { catchError, type Observable, of } from 'rxjs';
import { environment } from '@env';
import { AdobeTargetService, type DeliveryAnswer } from './adobe-target.service';
import { ADOBE_TARGET } from './adobe.constants';
import type { TagVisitor } from './analytics-tag.service';

const ACTIVITY = 'activityApp';
const ACTIVITY_COUNT = 30;

/** Asks the personalisation service for the contents of a page. */
@Injectable({ providedIn: 'root' })
export class AppService {
  private readonly adobeTarget = inject(AdobeTargetService);

  /**
   * `codigo` is the code of the company, or of the group when the user acts for an `economicGroup`. The answer is empty
   * when the request fails: the page works without campaigns.
   */
  callAdobeTarget(
    url: string,
    economicGroup: boolean | undefined,
    codigo: string | undefined,
    userid: string | undefined,
    parameters: TagVisitor,
  ): Observable<DeliveryAnswer | undefined> {
    return this.adobeTarget
      .delivery(this.createDeliveryRequest(url, economicGroup, codigo, userid, parameters))
      .pipe(catchError(() => this.handleAdobeTargetError()));
  }

  createDeliveryRequest(
    url: string,
    economicGroup: boolean | undefined,
    codigo: string | undefined,
    userid = '',
    { cloudVisitor, supplemental }: TagVisitor,
  ) {
    const code = codigo ?? '';
    const mboxes = this.createMboxes(ACTIVITY, ACTIVITY_COUNT, economicGroup, codigo, userid, url);
    return {
      context: { channel: ADOBE_TARGET.channel, address: { url }, screen: { width: 414, height: 869 } },
      id: { marketingCloudVisitorId: cloudVisitor, customerIds: userid ? customerIds(userid, code) : [] },
      experienceCloud: {
        analytics: {
          logging: 'server_side',
          supplementalDataId: supplemental,
          trackingServer: environment.adobeTarget.trackingServer,
        },
      },
      property: { token: environment.adobeTarget.propertyToken },
      execute: {
        mboxes,
        pageLoad: {
          parameters: mboxes[0]?.parameters,
          profileParameters: {
            empresas_codempresa: economicGroup ? '' : code,
            empresas_codgrupo: economicGroup ? code : '',
            userid,
          },
        },
      },
    };
  }

  createMboxes(
    name: string,
    count: number,
    economicGroup: boolean | undefined,
    codigo: string | undefined,
    userid = '',
    url: string,
  ) {
    const parameters = {
      Property: 'newapp',
      empresas_codempresa: economicGroup ? '' : codigo,
      empresas_codgrupo: economicGroup ? codigo : '',
      empresas_userid: userid,
      empresas_os: 'iOS',
      empresas_page: url,
      empresas_property: 'newapp',
      'page.name': `app${url.replaceAll('/', ':')}`,
      empresas_plataforma: 'mobile',
      platform: 'mobile',
    };
    return Array.from({ length: count }, (_, at) => ({ index: at + 1, name: `${name}${at + 1}`, parameters }));
  }

  handleAdobeTargetError(): Observable<undefined> {
    return of(undefined);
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
