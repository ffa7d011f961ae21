import { H2 } from '@/kit/typography/texts';

/** The heading of a section between the posts. */
export const FeedHeader = ({ text }: { text: string }) => (
  <H2 accessibilityRole="header" horizontal="L" vertical="L">
    {text}
  </H2>
);
