/*
 * Calls the register function of each area as a side effect of being imported, which is why tests
 * import it for nothing but that. The calls run from the foundation through network and models up
 * to the features, and a service can be resolved only after its area has had its turn.
 */
import { registerBoostsServices } from './boosts/registerBoostsServices';
import { registerChatServices } from './chat/registerChatServices';
import { registerComposerServices } from './composer/registerComposerServices';
import { registerFeedsServices } from './feeds/registerFeedsServices';
import { serviceLocator } from './foundation/container/serviceLocator';
import { registerFoundationServices } from './foundation/registerFoundationServices';
import { registerFrameServices } from './frame/registerFrameServices';
import { registerMediaServices } from './media/registerMediaServices';
import { registerModelServices } from './models/registerModelServices';
import { registerNetworkServices } from './network/registerNetworkServices';
import { registerSettingsServices } from './settings/registerSettingsServices';
import { registerWalletServices } from './wallet/registerWalletServices';

// Loading this module makes every service available; none is built before it is first used.
registerFoundationServices(serviceLocator);
registerNetworkServices(serviceLocator);
registerModelServices(serviceLocator);
registerFrameServices(serviceLocator);
registerMediaServices(serviceLocator);
registerFeedsServices(serviceLocator);
// Like those of boosts, wallet and settings, this function is handed no locator and has to find by
// itself where to register.
registerComposerServices();
registerChatServices(serviceLocator);
registerBoostsServices();
registerWalletServices();
registerSettingsServices();
