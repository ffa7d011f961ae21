import { serviceLocator } from './foundation/container/serviceLocator';
import { registerBoostsServices } from './boosts/services';
import { registerFeedsServices } from './feeds/services';
import { registerFoundationServices } from './foundation/services';
import { registerFrameServices } from './frame/services';
import { registerMediaServices } from './media/services';
import { registerModelServices } from './models/services';
import { registerNetworkServices } from './network/services';

// Loading this module makes every service available; none is built before it is first used.
registerFoundationServices(serviceLocator);
registerNetworkServices(serviceLocator);
registerModelServices(serviceLocator);
registerFrameServices(serviceLocator);
registerMediaServices(serviceLocator);
registerFeedsServices(serviceLocator);
registerBoostsServices();
