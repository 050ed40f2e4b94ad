import { bootstrapApplication } from '@angular/platform-browser';
import { definePageFunctions } from './app/analytics/page-functions';
import { AppComponent } from './app/app.component';
import { appConfig } from './app/app.config';

definePageFunctions();
bootstrapApplication(AppComponent, appConfig).catch((failure: unknown) => console.error(failure));
