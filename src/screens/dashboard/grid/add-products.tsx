/*
 * Shows a modal list of the product ids that the store reports as available for the dashboard, and
 * adds the one that is pressed. The list holds only ids; each row looks up its own name, type,
 * model and parent by its id. A press dispatches the addition, then the save, and then calls the
 * closing callback, which the header's back action and the modal's close request use too.
 */
import { memo } from "react";
import { FlatList, StyleSheet } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { getQAProps } from "@/components/accessibility/qa-mode";
import { Cell } from "@/components/cell/cell";
import { Modal } from "@/components/modal/modal";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { Header } from "@/components/screen/screen-header";
import type { IconType } from "@/icons/glyphs";
import { productTypeToIcon } from "@/icons/icon-choice";
import { typeNames } from "@/nodes/profile";
import { getIconLocaleSuffix } from "@/state/config/selectors";
import { dashboardAddProduct, saveDashboardEdit } from "@/state/dashboard/actions";
import { getAvailableProductsForCustomisation } from "@/state/dashboard/selectors";
import { getDeviceModel } from "@/state/devices/field-selectors";
import { getNameOverride } from "@/state/heating-control/selectors";
import { getNameForProduct, getTypeForProduct } from "@/state/products/selectors";
import { getParentDevice } from "@/state/products/zone-selectors";
import { useStored } from "@/state/use-stored";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { dashboardMessages } from "../messages";
import { gridMessages, typeTexts } from "./messages";

interface AddProductBlockProps {
  productId: string;
  closeAddDeviceMenu: () => void;
}

/** A press places the product and stores the layout at once. */
const AddProductBlock = memo(function AddProductBlock(props: AddProductBlockProps) {
  const { productId: id, closeAddDeviceMenu } = props;
  const dispatch = useDispatch();
  const parent = useStored(getParentDevice, { id });
  const type = useStored(getTypeForProduct, { id });
  const model = useStored(getDeviceModel, { id });
  const name = useStored(getNameForProduct, { id });
  const nameOverride = useStored(getNameOverride, { id });
  const localeSuffix = useSelector(getIconLocaleSuffix);

  // The parent's type is checked here and not the product's own, so a product under a siren is
  // shown with the siren's name and icon.
  const isSiren = parent.type === typeNames.SIREN;
  // A siren's row takes the parent's name, or an empty text if there is none. Any other row takes
  // the text for its name override, then the stored name, then the offline message. The || makes
  // an empty name count as missing: with no override text and a name of "", the row reads as
  // offline.
  const text = isSiren
    ? (parent.state?.name ?? "")
    : (typeTexts[nameOverride] ?? (name || dashboardMessages.offline));
  // The addition has to be dispatched before the save, so that the save starts from a state the
  // addition has already passed through. The menu closes right after, without waiting for a
  // result.
  const add = () => {
    dispatch(dashboardAddProduct(id, true));
    dispatch(saveDashboardEdit(true));
    closeAddDeviceMenu();
  };
  return (
    <Cell
      onPress={add}
      a11yMessage={text}
      a11yHint={gridMessages.addProduct}
      qaName={`dashboard/${nameOverride || name}`}
    >
      <Cell.Icon type={getIcon(isSiren, { type, localeSuffix, model })} paddingRight />
      <Cell.Text text={text} />
    </Cell>
  );
});

/**
 * Two cases come before the general choice: the siren, which the caller has found by the parent,
 * and the leak sensor, which gets the water icon whatever its model. Only the other types go on to
 * productTypeToIcon.
 */
function getIcon(isSiren: boolean, kind: { type?: string; model: string; localeSuffix: string }): IconType {
  if (isSiren) return "SIREN";
  return kind.type === typeNames.LEAK_SENSOR ? "WATER_FLOWING" : productTypeToIcon(kind);
}

interface AddProductsProps {
  isVisible: boolean;
  closeAddDeviceMenu: () => void;
}

/** The products of the home that aren't on the dashboard. */
export function AddProducts({ isVisible, closeAddDeviceMenu }: AddProductsProps) {
  // The ids are also the keys of the list, so each may be in it only once. If there are none, the
  // list shows its empty text.
  const ids = useStored(getAvailableProductsForCustomisation);
  return (
    <Modal visible={isVisible} onRequestClose={closeAddDeviceMenu}>
      <Header
        title={gridMessages.subTitleShort}
        a11yFocusOnTitle
        backAction={closeAddDeviceMenu}
        hideSettings
      />
      <ResponsiveContainer verticalCenter>
        <FlatList
          {...getQAProps("dashboard", "add-products")}
          data={ids}
          keyExtractor={(id) => id}
          ListEmptyComponent={
            <TextRegular3Center style={styles.empty}>{gridMessages.nothingToAdd}</TextRegular3Center>
          }
          renderItem={({ item }) => (
            <AddProductBlock productId={item} closeAddDeviceMenu={closeAddDeviceMenu} />
          )}
        />
      </ResponsiveContainer>
    </Modal>
  );
}

const styles = StyleSheet.create({ empty: { padding: size.ss9 } });
