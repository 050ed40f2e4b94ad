/*
 * Gives the shared error page the text for a missing connection; reading the targets and
 * navigating come from the base class.
 */
import { Component } from '@angular/core';
import { ERROR_PAGE_IMPORTS, ErrorPage } from './error-page';
import { ERROR_PAGE } from './error-page.constants';

/** Shown without a network. */
@Component({ selector: 'qno-no-network', imports: ERROR_PAGE_IMPORTS, templateUrl: './error-page.html' })
export class NoNetworkPage extends ErrorPage {
  protected override readonly text = ERROR_PAGE.notNetwork;
}
