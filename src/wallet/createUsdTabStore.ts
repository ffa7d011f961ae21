import { observable } from 'mobx';

/** The sections of the cash tab. */
export type UsdSection = 'earnings' | 'transactions' | 'settings';

/** Which section of the cash tab a visit to the wallet shows. */
export const createUsdTabStore = () =>
  observable(
    {
      option: 'settings' as UsdSection,
      setOption(option: UsdSection): void {
        this.option = option;
      },
    },
    {},
    { autoBind: true },
  );

export type UsdTabStore = ReturnType<typeof createUsdTabStore>;
