import type { ServiceContainer } from '@/foundation/container/serviceLocator';
import { ImagePickerService } from './services/ImagePickerService';

export function registerMediaServices({ register }: ServiceContainer): void {
  register('imagePicker', () => new ImagePickerService());
}
