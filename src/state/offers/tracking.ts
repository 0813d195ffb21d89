/** What the editors' entries are. */
export const ContentTypes = { HERO_OFFER: "heroOffer", OFFER: "offer" } as const;

// For the analytics.

export const trackingEvents = {
  MODULE_LIST_VIEW: "MODULE_LIST_VIEW",
  LEARN_MORE: "LEARN_MORE",
  SHOW_MODAL: "SHOW_MODAL",
  CLOSE: "CLOSE",
  TAP_MODAL: "TAP_MODAL",
} as const;

/** The name under which reports know a place with offers. */
export const getScreenName = (name: string) => name;

interface OfferAttributes {
  offerId?: string;
  actionTemplateId?: string;
}
export const getEventAttributes = ({ offerId, actionTemplateId }: OfferAttributes) => ({
  offerId,
  actionTemplateId,
});

export const boilerService = {
  screen: "OneOffASVScreen",
  book: "TapBookABoilerService",
  close: "TapCloseBoilerService",
} as const;
