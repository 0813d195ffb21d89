import { ScrollView, StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Alert } from "@/components/alert/alert";
import * as CellText from "@/components/base-cell/text-layouts";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { ProductItem } from "@/nodes/types";
import { settingTypes } from "@/parts/device-settings/setting-types";
import { getProductItems } from "@/state/products/selectors";
import { withLightsByName } from "@/state/products/sort-lights";
import { useStored } from "@/state/use-stored";
import { defineMessages } from "@/texts/messages";
import { TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

export const multiProductListMessages = defineMessages({
  renameTitle: { id: "multi-product-list.rename.title", defaultMessage: "Select a device to rename" },
  deviceInfoTitle: {
    id: "multi-product-list.device-info.title",
    defaultMessage: "Select a device to view more information",
  },
});

export const MULTI_PRODUCT_LIST_ENUM_TYPES = { RENAME: "RENAME", DEVICE_INFO: "DEVICE_INFO" } as const;

const modes = {
  RENAME: { title: multiProductListMessages.renameTitle, item: settingTypes.RENAME },
  DEVICE_INFO: { title: multiProductListMessages.deviceInfoTitle, item: settingTypes.INFORMATION },
};

interface MultiProductListProps {
  productsList?: readonly ProductItem[];
  enumType?: keyof typeof modes;
}

/** The home's products, each with the way to one of its settings. */
export function MultiProductList({ productsList, enumType = "RENAME" }: MultiProductListProps) {
  const { title, item } = modes[enumType];
  const openSetting = (id: string) =>
    void corvelNavigate.push(screenIds.secondarySettings2, {
      id,
      item,
      componentId: screenIds.secondarySettings2,
    });
  if (!productsList) return null;
  return (
    <ResponsiveContainer before={<Alert />}>
      <ScrollView contentContainerStyle={styles.list}>
        <TextRegular3 style={styles.title}>{title}</TextRegular3>
        {withLightsByName(productsList)
          .filter(({ id, state }) => id && state.name)
          .map(({ id, state }) => (
            <View key={id} style={styles.product}>
              <CellText.TitleIcon
                title={state.name}
                icon="FORWARD"
                keyline="BLANK"
                a11yMessage={state.name}
                a11yHint={a11yMessages.a11yDoubleTapOpen}
                onPress={() => openSetting(id)}
              />
            </View>
          ))}
      </ScrollView>
    </ResponsiveContainer>
  );
}

interface PageProps {
  /** Of the device whose settings have led here. */
  type?: string;
}

const pageOf =
  (enumType: keyof typeof modes) =>
  ({ type }: PageProps) => {
    const products = useStored(getProductItems);
    return <MultiProductList productsList={type ? products : undefined} enumType={enumType} />;
  };

export const MultiProductRename = pageOf(MULTI_PRODUCT_LIST_ENUM_TYPES.RENAME);
export const MultiProductDeviceInfo = pageOf(MULTI_PRODUCT_LIST_ENUM_TYPES.DEVICE_INFO);

const styles = StyleSheet.create({
  list: { padding: size.ss8 },
  title: { marginBottom: size.ss5 },
  product: {
    overflow: "hidden",
    marginBottom: size.ss5,
    borderWidth: 1,
    borderColor: theme.colors.stone,
    borderRadius: size.br1,
  },
});
