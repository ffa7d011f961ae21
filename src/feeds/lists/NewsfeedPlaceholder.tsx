import { ActivityPlaceHolder } from './ActivityPlaceHolder';

/** In the place of a newsfeed that is still loading. */
export const NewsfeedPlaceholder = () => (
  <>
    <ActivityPlaceHolder />
    <ActivityPlaceHolder />
  </>
);
