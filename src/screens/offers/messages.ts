/*
 * Holds the English texts of the offer screens, each with an id, in one group per screen. The
 * screens pass these descriptors to text components and buttons, or to `formatMessage` where a
 * plain string is needed. An id is more than a label: it serves as a list key on the boiler page
 * and can arrive from outside as the title of a recommendation, so changing one affects more than
 * this table.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The hub looks up a recommended title with `getTranslation`: "offers.item.plug" can become "Smart
 * plug", while a title that finds no translation is shown as it came. The item texts therefore
 * have to stay although the screens don't mention them by property.
 */
export const hubMessages = defineMessages({
  title: { id: "offers.title", defaultMessage: "Offers" },
  recommended: { id: "offers.recommended", defaultMessage: "Recommended for your home" },
  others: { id: "offers.others", defaultMessage: "More offers" },
  shop: { id: "offers.shop", defaultMessage: "From the shop" },
  goToShop: { id: "offers.go-to-shop", defaultMessage: "Go to the shop" },
  findOutMore: { id: "offers.find-out-more", defaultMessage: "Find out more" },
  none: { id: "offers.none", defaultMessage: "There are no offers at the moment. Have a look again soon." },

  // What is recommended to everybody. The configuration names these texts by their ids.
  bulb: { id: "offers.item.bulb", defaultMessage: "Smart bulb" },
  plug: { id: "offers.item.plug", defaultMessage: "Smart plug" },
  valve: { id: "offers.item.valve", defaultMessage: "Smart radiator valve" },
});

/**
 * Supplies just the paragraph. The title and the button texts of that screen come from the
 * messages in `@/parts/offers`.
 */
export const hubUpgradeTexts = defineMessages({
  body: {
    id: "tavik1-upgrade-offer.body",
    defaultMessage:
      "Your home still has a hub of the first generation. A new one connects more devices, reacts faster, and takes over everything that you have set up.",
  },
});

/**
 * A further list entry appears on the page once it is also added to `WHAT_IS_DONE`. `list5` and
 * `headerTitleSmall` read alike but keep separate ids. The `\n` in `headerTitle` breaks the
 * heading before the price.
 */
export const boilerServiceMessages = defineMessages({
  title: {
    id: "boiler-service-upsell.title",
    defaultMessage: "Keep your boiler working safely and efficiently",
  },
  list1: {
    id: "boiler-service-upsell.list1",
    defaultMessage: "We’ll check your boiler and flue for any problems",
  },
  list2: {
    id: "boiler-service-upsell.list2",
    defaultMessage: "If necessary, we’ll take your boiler apart to clean or adjust it",
  },
  list3: {
    id: "boiler-service-upsell.list3",
    defaultMessage: "If you need a repair, we’ll explain the problem and give you a quote",
  },
  list4: {
    id: "boiler-service-upsell.list4",
    defaultMessage: "All work certified by a Kelvane Energy Engineer",
  },
  list5: { id: "boiler-service-upsell.list5", defaultMessage: "No fixed contract" },
  headerTitleSmall: {
    id: "boiler-service-upsell.header-title-small",
    defaultMessage: "No fixed contract",
  },
  headerTitle: {
    id: "boiler-service-upsell.header-title",
    defaultMessage: "Get a one-off Boiler Service\nfor just £99",
  },
  learnMoreBtn: { id: "boiler-service-upsell.learn-more-btn", defaultMessage: "Learn more" },
  bookService: { id: "boiler-service-upsell.book-service", defaultMessage: "Book your Boiler Service" },
  alreadyWithQv: { id: "boiler-service-upsell.already-with-qv", defaultMessage: "Already with QV?" },
});
