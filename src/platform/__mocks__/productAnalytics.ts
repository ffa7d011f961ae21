import type { AnalyticsClient } from '../productAnalytics';

/** Tests that want to see what is sent ask for the real one: `jest.unmock('@/platform/productAnalytics')`. */
export const createAnalyticsClient = (): AnalyticsClient => ({
  optedOut: false,
  capture: jest.fn(),
  flush: jest.fn(),
  identify: jest.fn(),
  optIn: jest.fn(),
  optOut: jest.fn(),
  register: jest.fn(),
  reset: jest.fn(),
  screen: jest.fn(),
});
