/*
 * Hands the address of the help centre to the openURL service.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { helpCenter } from '../../../build.config';

export function navigateToHelp(): void {
  serviceLocator.resolve('openURL').open(helpCenter);
}
