import type { Routes } from '@angular/router';

/** The recurring payments and their detail. */
export const recurringRoutes: Routes = [];
