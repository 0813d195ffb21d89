/*
 * Offers the removal of a device, product or group, either as a row that opens a sheet to confirm
 * or as the bare button. `RemovalRow` reads from the store what is to be deleted and packs it with
 * the progress into one `removal`, so both ways delete the same nodes.
 */
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { useDeleteNodes } from "@/state/nodes/use-commit-updates";
import { getIsGroupForProduct } from "@/state/products/selectors";
import { useStored } from "@/state/use-stored";
import { SettingRow } from "./setting-row";
import { findSettingTitleMessage } from "./setting-titles";
import { settingTypes } from "./setting-types";
import { DeleteButton, SettingsDeleteModal } from "./settings-delete-modal";
import { getIdsToRemove, getRemovalFailure } from "./use-removal";

interface SettingItemDeleteProps {
  /** Of the device, product or group. */
  id: string;
  disableTouch?: boolean;
  /**
   * When false, `RemovalRow` isn't mounted, so none of its hooks run.
   */
  shouldBeDisplayed?: boolean;
  /** Draws only the button that removes at once. */
  asButton?: boolean;
}

function RemovalRow({ id, disableTouch, asButton = false }: SettingItemDeleteProps) {
  const ids = useStored(getIdsToRemove, { id });
  const { deleteNodes, isLoading } = useDeleteNodes(ids, useStored(getRemovalFailure, { id }));
  const isGroup = useStored(getIsGroupForProduct, { id });
  // The type decides the title of the row and its name in tests, not what is deleted.
  const item = isGroup ? settingTypes.DELETE_GROUP : settingTypes.DELETE;
  const { isVisible, open, close } = useModalVisible(false);
  const removal = { id, closeModal: close, onDelete: deleteNodes, isDeleting: isLoading };
  // This return has to stay below the hooks, as React needs the same ones in each render.
  if (asButton) return <DeleteButton {...removal} />;
  return (
    <>
      <SettingRow
        item={item}
        title={findSettingTitleMessage(item)}
        isDisabled={disableTouch}
        isDestructive
        onPress={open}
      />
      <SettingsDeleteModal {...removal} isModalVisible={isVisible} />
    </>
  );
}

/** The row that removes a device, once the user has confirmed it. */
export const SettingItemDelete = ({ shouldBeDisplayed = true, ...row }: SettingItemDeleteProps) =>
  shouldBeDisplayed && <RemovalRow {...row} />;
