import { StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { useProductNavigation } from "@/parts/product-navigation/use-product-navigation";
import { trackAction } from "@/state/analytics/actions";
import { messages } from "@/state/dashboard/messages";
import { DASHBOARD_QA_SCREEN_NAME } from "@/state/dashboard/node-filters";
import { TextMedium3 } from "@/theme/text";
import { DashCardButton } from "./dash-card-button";
import { Row } from "./row";

/** What a card offers for a device that can't be reached. */
export const DashCardTroubleshoot = ({ onPress }: { onPress: () => void }) => (
  <Row style={styles.row}>
    <TextMedium3 style={styles.text}>{messages.troubleshoot}</TextMedium3>
    <DashCardButton isPrimary icon="LIFE_RING" text={messages.resolve} onPress={onPress} />
  </Row>
);

interface DashCardResolveOverlayProps {
  id: string;
  /** Without it the tap isn't recorded. */
  resolveTrackingId?: string;
}

/** The same, with the device's own screen behind the button. */
export function DashCardResolveOverlay({ id, resolveTrackingId }: DashCardResolveOverlayProps) {
  const dispatch = useDispatch();
  const { navigate } = useProductNavigation(id);
  const resolve = () => {
    if (resolveTrackingId) dispatch(trackAction(DASHBOARD_QA_SCREEN_NAME, resolveTrackingId));
    navigate();
  };
  return <DashCardTroubleshoot onPress={resolve} />;
}

const styles = StyleSheet.create({
  row: { flexWrap: "wrap" },
  /** The button goes below it before its words are divided. */
  text: { flexGrow: 1, flexShrink: 1, flexBasis: 100, minWidth: 0 },
});
