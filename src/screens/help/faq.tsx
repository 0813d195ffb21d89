import type { Dispatch } from "@reduxjs/toolkit";
import { type ReactNode, useMemo, useSyncExternalStore } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { ViewTracker } from "@/components/analytics/view-tracker";
import * as CardTall from "@/components/cell/card-tall";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { phoneProfile } from "@/phone/profile";
import { trackAction } from "@/state/analytics/actions";
import { openWebSSO } from "@/state/application/actions";
import { type FaqLinks, getFAQScreenLinks } from "@/state/help/faq-links";
import { getTrackingScreenName } from "@/state/help/tracking";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";
import { FAQ_META } from "./faq-categories";
import { faqMessages } from "./messages";

const SCREEN_NAME = getTrackingScreenName("faq");

interface FaqItem {
  key: string;
  title: MessageDescriptor;
  image: ReactNode;
  onPress: () => void;
}

/** One card for each category that the app knows, in the order of the configuration. */
export const getFaqList = (links: FaqLinks, dispatch: Dispatch): FaqItem[] =>
  Object.entries(links)
    .sort(([, a], [, b]) => a.order - b.order)
    .flatMap(([category, { url }]) => {
      const known = Object.hasOwn(FAQ_META, category) ? FAQ_META[category] : undefined;
      if (!known) return [];
      const { title, image, eventId } = known;
      const onPress = () => {
        dispatch(trackAction(SCREEN_NAME, eventId));
        dispatch(openWebSSO(url));
      };
      return { key: `faq-card-${category}`, title, image, onPress };
    });

export function FaqCard({
  title,
  image,
  onPress,
  isFirstItem = false,
}: Omit<FaqItem, "key"> & { isFirstItem?: boolean }) {
  const { isTablet } = useSyncExternalStore(phoneProfile.subscribe, phoneProfile.get);
  return (
    <View style={[styles.card, isFirstItem && isTablet && styles.first]}>
      <CardTall.Render source={image} text={title} onPress={onPress} />
    </View>
  );
}

export const FaqScreen = ({ faqList }: { faqList: readonly FaqItem[] }) => (
  <ScrollView contentContainerStyle={styles.list}>
    {faqList.map(({ key, ...card }, place) => (
      <FaqCard key={key} {...card} isFirstItem={place === 0} />
    ))}
  </ScrollView>
);

/** Leads to the questions and answers about each kind of product. */
export function FAQ() {
  const dispatch = useDispatch();
  const links = useSelector(getFAQScreenLinks);
  const faqList = useMemo(() => getFaqList(links, dispatch), [links, dispatch]);
  return (
    <ViewTracker name={SCREEN_NAME}>
      <Container>
        <Header title={faqMessages.faqTitle} hideSettings a11yFocusOnTitle />
        <Alert />
        <FaqScreen faqList={faqList} />
      </Container>
    </ViewTracker>
  );
}

const styles = StyleSheet.create({
  list: { alignItems: "center", gap: size.ss6, padding: size.ss8 },
  card: { width: "100%", maxWidth: 420 },
  first: { marginTop: size.ss8 },
});
