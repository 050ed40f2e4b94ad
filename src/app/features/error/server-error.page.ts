/*
 * Gives the shared error page the text for a failed service; reading the targets and navigating
 * come from the base class.
 */
import { Component } from '@angular/core';
import { ERROR_PAGE_IMPORTS, ErrorPage } from './error-page';
import { ERROR_PAGE } from './error-page.constants';

/** Shown when the service fails. */
@Component({ selector: 'qno-server-error', imports: ERROR_PAGE_IMPORTS, templateUrl: './error-page.html' })
export class ServerErrorPage extends ErrorPage {
  protected override readonly text = ERROR_PAGE.serverError;
}
