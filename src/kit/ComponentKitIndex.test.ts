// Loads the index without importing registerServices in this test.
test('the kit loads before there are services', () => {
  expect(() => jest.requireActual('./ComponentKitIndex')).not.toThrow();
});
