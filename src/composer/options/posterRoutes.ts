import type { StackNavigationProp } from '@react-navigation/stack';

/** The screens inside the sheet with the options of a post. */
export type PosterRoutes = {
  PosterOptions: undefined;
  TagSelector: undefined;
  NsfwSelector: undefined;
  ScheduleSelector: undefined;
  MonetizeSelector: undefined;
  LicenseSelector: undefined;
  AccessSelector: undefined;
  ZuroMonetize: undefined;
  MembershipMonetize: undefined;
};

export type PosterNavigation = StackNavigationProp<PosterRoutes>;
