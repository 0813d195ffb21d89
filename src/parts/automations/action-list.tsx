import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { ResponsiveContainerList } from "@/components/responsive/responsive-container-list";
import { useHomeRefresh } from "@/parts/product-control/pull-to-refresh";
import { getActions } from "@/state/automations/actions";
import { useFresh } from "@/state/use-fresh";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4Center, TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { getListedActions, getReasonForNoActions } from "./action-facts";
import { MyAction } from "./action-list-item";
import { messages } from "./messages";

interface MyActionsProps {
  /** Only its automations are listed. */
  productId?: string;
  /** What could be done with the product, as long as nothing is. */
  noActionsProductText?: MessageDescriptor;
}

const Empty = ({ text }: { text?: MessageDescriptor }) => (
  <View style={styles.empty}>
    <TextMedium4Center role="heading" aria-level={2}>
      {messages.noActionsTitle}
    </TextMedium4Center>
    {text && <TextRegular3Center>{text}</TextRegular3Center>}
    <TextRegular3Center>
      {useStored(getReasonForNoActions) ?? messages.noActionsDescriptionBottom}
    </TextRegular3Center>
  </View>
);

/** The automations of the home, or those of one product. */
export function MyActions({ productId, noActionsProductText }: MyActionsProps) {
  const dispatch = useDispatch();
  useFresh(() => dispatch(getActions()));
  const actions = useStored(getListedActions, productId);
  const refreshControl = useHomeRefresh();
  const rows = actions.map((action) => (
    <View key={action.id} style={styles.row}>
      <MyAction action={action} />
    </View>
  ));
  const components = rows.length > 0 ? rows : [<Empty key="empty" text={noActionsProductText} />];
  return <ResponsiveContainerList components={components} refreshControl={refreshControl} />;
}

/** Holds the round button below the list, where it covers no switch. */
export const ButtonPlace = ({ children }: { children: ReactNode }) => (
  <View style={styles.buttonPlace}>{children}</View>
);

const styles = StyleSheet.create({
  empty: { alignItems: "center", gap: size.ss5, paddingVertical: size.ss10, paddingHorizontal: size.ss8 },
  row: { paddingTop: size.ss5, paddingHorizontal: size.ss6 },
  /** As high as the button with the room below it. */
  buttonPlace: { height: 64 + size.ss8 },
});
