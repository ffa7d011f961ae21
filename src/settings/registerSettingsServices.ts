/*
 * Adds a factory for the report store to the legacy stores.
 */
import { registerLegacyStores } from '@/models/stores/getStores';
import { ReportStore } from './appeals/ReportStore';

export function registerSettingsServices(): void {
  registerLegacyStores({ reportstore: () => new ReportStore() });
}
