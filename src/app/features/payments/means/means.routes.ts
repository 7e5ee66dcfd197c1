import type { Routes } from '@angular/router';

/** The payment mode, the mandate and the bank cards. */
export const meansRoutes: Routes = [];
