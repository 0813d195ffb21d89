/*
 * Gathers offers from four lists and one active offer into a single scrolling page. Opening it
 * dispatches a check of the screen's data; the selectors then bring in whatever reaches the store,
 * so the sections can fill at different times. Small wrapper components find the picture for each
 * kind of offer and hand the rest to `OfferCard`. The page also records a new active offer as
 * seen, and ends with a button to the shop whatever the lists contain.
 */
import { type ReactNode, useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import type { ShopOffer } from "@/api/offers";
import type { RecommendedItem } from "@/api/personalisation";
import { Button } from "@/components/button/button";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { LoadingActivity } from "@/components/status/loading-activity";
import { getHasNewOffer } from "@/state/app-menu/selectors";
import { setAppSettings } from "@/state/app-settings/actions";
import { buildKey, SEEN_OFFER } from "@/state/app-settings/keys";
import { getApplication } from "@/state/application/selectors";
import { getConfigText } from "@/state/config/selectors";
import { checkRecommendationsHubScreenData } from "@/state/offers/actions";
import { mappedOfferImage, offerImage } from "@/state/offers/offer-images";
import {
  getActiveInAppOffer,
  getAnyBoxeverItems,
  getContentfulHeroOffer,
  getContentfulOffers,
  getOffers,
} from "@/state/offers/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { getTranslation } from "@/texts/translations";
import { TextMedium4, TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { hubMessages as messages } from "./messages";
import { OfferCard } from "./offer-card";
import { openOffer } from "./open-offer";

/**
 * The second heading level places each section below the title of the page for screen readers.
 */
function Section({ title, children }: { title: MessageDescriptor; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <TextMedium4 role="heading" aria-level={2}>
        {title}
      </TextMedium4>
      {children}
    </View>
  );
}

/**
 * Reads the offer from the store itself and draws nothing while there is none or it has no title.
 */
function ActiveOffer() {
  const offer = useSelector(getActiveInAppOffer);
  // The hook has to run before the early return, so a missing offer is looked up as an empty name.
  const image = useStored(mappedOfferImage, offer?.image ?? "");
  if (!offer?.title) return null;
  const { title, text, button, link } = offer;
  return <OfferCard isLarge {...{ title, text, button, link, image }} />;
}

/**
 * The title may be the id of a message or ready text. A translation wins; otherwise the title is
 * shown unchanged.
 */
function RecommendedCard({ item }: { item: RecommendedItem }) {
  const { title, text, price, link, product = [], quantity } = item;
  // The position in `product` carries the meaning. With no product all three parts are undefined,
  // and a shorter list leaves the last ones undefined.
  const [range, kind, colour] = product;
  const image = useStored(offerImage, range, kind, colour, quantity);
  return <OfferCard title={getTranslation(title) || title} {...{ text, price, link, image }} />;
}

/**
 * `image` stands after the spread on purpose: the looked-up picture must replace the name held in
 * the offer.
 */
function ShopCard({ offer }: { offer: ShopOffer }) {
  const image = useStored(mappedOfferImage, offer.image ?? "");
  return <OfferCard {...offer} image={image} />;
}

/** A product and a pack of it may have the same title. */
const keyOf = (offer: object) => JSON.stringify(offer);

/**
 * Hands out the stored object without building a new one, so `useSelector` can compare it by
 * reference.
 */
const getShopOffers = (state: RootState) => getApplication(state).corvelOffers;

/** The offer of the moment, what would suit the home, and what else the shop offers. */
export function RecommendationsHub() {
  const dispatch = useDispatch();
  const activeOffer = useSelector(getActiveInAppOffer);
  const isNew = useSelector(getHasNewOffer);
  const heroOffers = useSelector(getContentfulHeroOffer);
  const items = useSelector(getAnyBoxeverItems);
  // `null` means that no recommendations have arrived yet, whereas an empty list is an answer. The
  // first shows the loading sign, the second leaves the section out.
  const isWaiting = useSelector((state: RootState) => getOffers(state).boxeverItems === null);
  const others = useSelector(getContentfulOffers);
  const shopOffers = useSelector(getShopOffers);
  // Has two uses: it is the target when the shop's offers name no default address, and the address
  // against which `openOffer` compares that target.
  const shop = useStored(getConfigText, "shop:url");

  // `void` drops what `dispatch` returns, because React would take a returned value for the
  // effect's cleanup.
  useEffect(() => void dispatch(checkRecommendationsHubScreenData()), [dispatch]);
  // Undefined unless the active offer is new, which turns the next effect off.
  const offerId = isNew ? activeOffer?.id : undefined;
  // Depends on the id and not on the offer object, so an offer that is replaced by an equal copy
  // isn't written again. Each id has its own key, so a later offer starts as unseen.
  useEffect(() => {
    if (offerId !== undefined) dispatch(setAppSettings({ [buildKey(SEEN_OFFER, offerId)]: true }));
  }, [dispatch, offerId]);

  // A new source of offers has to be added here too, or the page could say that there are none
  // while showing some.
  const lists = [heroOffers, items, others, shopOffers.items];
  // While recommendations are awaited the page isn't called empty, even if the other lists are;
  // otherwise the message would stand beside the loading sign and might vanish a moment later.
  const isEmpty = !isWaiting && !activeOffer && lists.every(({ length }) => length === 0);
  return (
    <Container>
      <Header title={messages.title} hideSettings a11yFocusOnTitle />
      <ScrollView>
        <WidthContainer style={styles.content}>
          <ActiveOffer />
          {heroOffers.map(({ fields }) => (
            <OfferCard key={keyOf(fields)} isLarge {...fields} />
          ))}
          {isWaiting && <LoadingActivity isOverlay={false} />}
          {!isWaiting && items.length > 0 && (
            <Section title={messages.recommended}>
              {items.map((item) => (
                <RecommendedCard key={keyOf(item)} item={item} />
              ))}
            </Section>
          )}
          {others.length > 0 && (
            <Section title={messages.others}>
              {others.map(({ fields }) => (
                <OfferCard key={keyOf(fields)} {...fields} />
              ))}
            </Section>
          )}
          {shopOffers.items.length > 0 && (
            <Section title={messages.shop}>
              {(shopOffers.items as ShopOffer[]).map((offer) => (
                <ShopCard key={keyOf(offer)} offer={offer} />
              ))}
            </Section>
          )}
          {isEmpty && <TextRegular3Center>{messages.none}</TextRegular3Center>}
          <Button.Secondary
            message={messages.goToShop}
            a11yRole="link"
            onPress={() => dispatch(openOffer(shopOffers.defaultURL || shop, shop))}
          />
        </WidthContainer>
      </ScrollView>
    </Container>
  );
}

const styles = StyleSheet.create({
  content: { gap: size.ss6, padding: size.ss6 },
  section: { gap: size.ss4, marginTop: size.ss4 },
});
