import { type ReactNode, useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector, useStore } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { PermissionsAwareFeature } from "@/components/permissions/permissions-aware-feature";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { Switch } from "@/components/switch/switch";
import { CtaBox } from "@/components/text/content-styles";
import { getAction } from "@/state/automations/selectors";
import { saveListEdit } from "@/state/dashboard/actions";
import { type ListMode, listModes } from "@/state/dashboard/layout";
import { getActionsOrderedByCustomisationList, getListCustomisationIds } from "@/state/dashboard/selectors";
import { hasPermissionsDocument } from "@/state/permissions/selectors";
import { getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { formatMessage } from "@/texts/format-message";
import { messages } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";
import { size, theme } from "@/theme/theme";
import { getCanEditQuickActions } from "../grid/edit-rights";
import { listMessages } from "./list-messages";
import { getDistinctNames, orderKinds, sortByOrder } from "./list-order";
import { Title } from "./list-parts";
import { type OrderedItem, ReorderList } from "./reorder-list";

const { TYPE, INDIVIDUALLY, ALPHABETICALLY } = listModes;
const modeTexts = {
  [TYPE]: listMessages.byType,
  [INDIVIDUALLY]: listMessages.myOrder,
  [ALPHABETICALLY]: listMessages.alphabetically,
};
const productModes: ListMode[] = [TYPE, INDIVIDUALLY, ALPHABETICALLY];
/** All quick actions are of one type. */
const actionModes: ListMode[] = [ALPHABETICALLY, INDIVIDUALLY];

/** Where the user's edit begins: with everything in the order that the list knows of it. */
function readOrders(state: RootState) {
  const customisation = getListCustomisationIds(state);
  const products = getProductItems(state);
  return {
    ...customisation,
    kinds: orderKinds(products, customisation),
    products: sortByOrder(products, customisation.products, ({ id }) => id).map(({ id }) => id),
    actions: getActionsOrderedByCustomisationList(state).map(({ id }) => id),
  };
}

interface SectionProps {
  title: MessageDescriptor;
  modes: readonly ListMode[];
  mode: ListMode;
  onModeChange: (mode: ListMode) => void;
  children: ReactNode;
}

function Section({ title, modes, mode, onModeChange, children }: SectionProps) {
  return (
    <View>
      <Title>{title}</Title>
      <View style={styles.modes}>
        <Switch
          tabs={modes.map((name) => modeTexts[name])}
          selectedIndex={Math.max(modes.indexOf(mode), 0)}
          onTabChange={(index) => onModeChange(modes[index] ?? mode)}
        />
      </View>
      {children}
    </View>
  );
}

const withId = (id: string) => ({ id });

/** Where the user decides in which order the list stands. It stays open until that is stored. */
export function EditList({ onClose }: { onClose: () => void }) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const canEditQuickActions = useSelector(getCanEditQuickActions);
  const isUnknown = !useSelector(hasPermissionsDocument);
  const [first] = useState(() => readOrders(getState()));
  // What nobody has touched stays as another phone may have left it since.
  const [touched, setTouched] = useState<Partial<typeof first>>({});
  const [isSaving, setIsSaving] = useState(false);
  // The list may have been left, and opened anew, before the answer comes.
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  const names = useSelector(getDistinctNames);
  const change = (changes: typeof touched) => setTouched((last) => ({ ...last, ...changes }));
  const { kinds, products, actions, productListMode, actionsListMode } = { ...first, ...touched };

  const save = () => {
    setIsSaving(true);
    dispatch(
      saveListEdit({
        productListMode: touched.productListMode,
        actionsListMode: touched.actionsListMode,
        products: touched.products?.map(withId),
        actions: touched.actions?.map(withId),
        deviceTypes: touched.kinds?.flatMap(({ types }) => types).map(withId),
        onEnd(isStored) {
          setIsSaving(false);
          if (isStored && isOpen.current) onClose();
        },
      }),
    );
  };
  const kindItems = kinds.map(({ name }): OrderedItem => ({ id: name.id, name: formatMessage(name) }));
  const moveKinds = (ids: string[]) => change({ kinds: sortByOrder(kinds, ids, ({ name }) => name.id) });
  const productItems = products.map((id): OrderedItem => ({ id, name: names.get(id) ?? "" }));
  const actionItems = actions.map(
    (id): OrderedItem => ({ id, name: getAction(getState(), { actionId: id })?.name ?? "" }),
  );
  return (
    <View style={styles.page}>
      <Header title={listMessages.editTitle} a11yFocusOnTitle backAction={onClose} hideSettings />
      <Alert />
      <ScrollView style={styles.page}>
        <WidthContainer {...{ inert: isSaving }}>
          <Section
            title={listMessages.devices}
            modes={productModes}
            mode={productListMode}
            onModeChange={(mode) =>
              change({ productListMode: mode, ...(mode === INDIVIDUALLY && { products }) })
            }
          >
            {productListMode === TYPE && <ReorderList items={kindItems} onChange={moveKinds} />}
            {productListMode === INDIVIDUALLY && (
              <ReorderList items={productItems} onChange={(ids) => change({ products: ids })} />
            )}
          </Section>
          {actions.length > 0 && (
            <View>
              <PermissionsAwareFeature
                permission="edit"
                isReady
                hasPermission={canEditQuickActions}
                isUnknown={isUnknown}
              >
                <Section
                  title={listMessages.quickActions}
                  modes={actionModes}
                  mode={actionsListMode}
                  onModeChange={(mode) =>
                    change({ actionsListMode: mode, ...(mode === INDIVIDUALLY && { actions }) })
                  }
                >
                  {actionsListMode === INDIVIDUALLY && (
                    <ReorderList items={actionItems} onChange={(ids) => change({ actions: ids })} />
                  )}
                </Section>
              </PermissionsAwareFeature>
            </View>
          )}
        </WidthContainer>
      </ScrollView>
      <CtaBox>
        <Button message={messages.done} isLoading={isSaving} onPress={save} hasNoMargin />
      </CtaBox>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, minHeight: 0, backgroundColor: theme.colors.white },
  modes: { paddingVertical: size.ss6, paddingHorizontal: size.ss8 },
});
