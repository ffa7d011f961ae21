/** Texts of the affiliate programme's screen. */
export const affiliateTexts = {
  screenTitle: 'Affiliate Program',
  screenDescription:
    'You can share links with friends and audience members to purchase products on Velms through customized links and earn money on qualifying purchases.',
};
