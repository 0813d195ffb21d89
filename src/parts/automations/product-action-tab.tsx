import { StyleSheet, View } from "react-native";
import { HOME_QUICK_ACTION_CONFIG } from "@/api/rights";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { FloatingActionButton } from "@/components/controls/floating-action-button";
import PermissionsAwareFeature from "@/components/permissions/permissions-aware-feature";
import { actionDescriptionMessages as names } from "@/state/automations/description-messages";
import { getHomePermissionKey } from "@/state/permissions/selectors";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { getReasonForNoActions } from "./action-facts";
import { ButtonPlace, MyActions } from "./action-list";
import { filtersType } from "./filters";
import { messages, productMessages as texts } from "./messages";
import { showActionsForProduct } from "./show-actions-for-product";

interface ProductActionTabProps {
  productId: string;
  noActionsProductText: MessageDescriptor;
  onPress: () => void;
}

/** The automations of one product, and the way to a new one. Both take a right of their own. */
export function ProductActionTab({ productId, noActionsProductText, onPress }: ProductActionTabProps) {
  const permission = useStored(getHomePermissionKey, HOME_QUICK_ACTION_CONFIG);
  return (
    <PermissionsAwareFeature permission={permission}>
      <View style={styles.tab}>
        <MyActions productId={productId} noActionsProductText={noActionsProductText} />
        <ButtonPlace>
          <FloatingActionButton
            qaName="product-action"
            a11yMessage={messages.voiceoverDiscoverActionsButton}
            a11yHint={a11yMessages.a11yBuildAction}
            onPress={onPress}
            closedReason={useStored(getReasonForNoActions)}
          />
        </ButtonPlace>
      </View>
    </PermissionsAwareFeature>
  );
}

/** The filter of the templates for each kind of product, with its name, and what such a product could do. */
const kinds = {
  heating: [names.heating, texts.noHeatingActions],
  hotwater: [names.hotwaterAttribute, texts.noHotWaterActions],
  trvcontrol: [names.trvAttribute, texts.noTRVActions],
  plug: [names.plug, texts.noPlugActions],
  light: [names.light, texts.noLightActions],
  "motion-sensor": [names.motion, texts.noMotionSensorActions],
  "contact-sensor": [names.contact, texts.noContactSensorActions],
  "corvel-camera-sensor": [names.cameraAttribute, texts.noViewActions],
} as const;
export type ProductKind = keyof typeof kinds;

export interface ProductActionsProps {
  productId: string;
  kind: ProductKind;
}

export function ProductActions({ productId, kind }: ProductActionsProps) {
  const [filterNameMessage, noActionsProductText] = kinds[kind];
  const filter = { name: filtersType.BY_DEVICE, selectedItem: kind, filterNameMessage };
  return (
    <ProductActionTab
      productId={productId}
      noActionsProductText={noActionsProductText}
      onPress={() => showActionsForProduct(filter, productId)}
    />
  );
}

const styles = StyleSheet.create({ tab: { flex: 1, minHeight: 0 } });
