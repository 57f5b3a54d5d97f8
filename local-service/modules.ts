import { apiModules } from './api/modules.ts';
import { contentModule } from './content/module.ts';
import { controlFilesModule } from './control/files.ts';
import { controlModule } from './control/module.ts';
import { pushModule } from './control/push.ts';
import { identityModule } from './vendors/identity/module.ts';
import { socialModule } from './vendors/identity/socialModule.ts';
import type { Module } from './module.ts';
import { paymentModule } from './vendors/payment/module.ts';
import { picturesModule } from './pictures/module.ts';
import { placesModule } from './vendors/places/module.ts';
import { remoteConfigModule } from './vendors/remoteConfig.ts';
import { reportsModule } from './vendors/reports.ts';
import { searchModule } from './vendors/search/module.ts';
import { supportChatModule } from './vendors/support/module.ts';
import { webModule } from './web/module.ts';
import { newPasswordModule } from './web/newPassword.ts';

/** Where paths meet, the module that stands first answers. */
export const modules: Module[] = [
  identityModule,
  socialModule,
  ...apiModules,
  contentModule,
  picturesModule,
  searchModule,
  placesModule,
  paymentModule,
  supportChatModule,
  remoteConfigModule,
  reportsModule,
  newPasswordModule,
  webModule,
  controlModule,
  controlFilesModule,
  pushModule,
];
