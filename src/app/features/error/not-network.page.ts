import { Component } from '@angular/core';
import { ERROR_PAGE_IMPORTS, ErrorPage } from './error-page';
import { ERROR_PAGE } from './error-page.constants';

/** Shown without a network, within the main area. */
@Component({ selector: 'qno-not-network', imports: ERROR_PAGE_IMPORTS, templateUrl: './error-page.html' })
export class NotNetworkPage extends ErrorPage {
  protected override readonly text = ERROR_PAGE.notNetwork;
}
