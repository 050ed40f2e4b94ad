import type { Routes } from '@angular/router';

export const SANDBOX_ROUTES: Routes = [];
