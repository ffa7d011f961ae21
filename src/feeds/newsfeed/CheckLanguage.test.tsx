/*
 * Renders the card on a device whose language is German and follows both ways out of it. The steps
 * share one mounted component and the same storages, so their order counts: the refusal comes
 * last, as it is stored and keeps the card away from then on.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';
import { CheckLanguage } from './CheckLanguage';

// Jest lifts this call above the imports, so the services are registered with the mock already in
// place.
jest.mock('@/platform/localization', () => ({ getDeviceLanguages: () => ['de'] }));

const { i18n, storages } = serviceLocator;

test("the device's language is offered until it is used or refused", () => {
  render(<CheckLanguage />);
  expect(screen.toJSON()).toBeNull();

  const useEnglish = () => act(() => i18n.setLocale('en', false));
  useEnglish();
  expect(screen.getByText('Did you know Velms is now available in German?')).toBeVisible();
  fireEvent.press(screen.getByLabelText('Switch to German'));
  expect(storages.app.getString('locale')).toBe('de');
  expect(screen.toJSON()).toBeNull();

  useEnglish();
  fireEvent.press(screen.getByLabelText('Close'));
  expect(screen.toJSON()).toBeNull();
  expect(storages.app.getString('ignoreBestLanguage')).toBe('de');
});
