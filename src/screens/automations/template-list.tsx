import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { getQAProps } from "@/components/accessibility/qa-mode";
import { TouchableArea } from "@/components/base-cell/touchable-area";
import { LoadingActivity } from "@/components/status/loading-activity";
import { Icon } from "@/icons/icon";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { CurrentFilter } from "@/parts/automations/filters";
import { IconsSummary, summarise } from "@/parts/automations/icons-summary";
import { NotRead } from "@/parts/read-first/not-read";
import { getTemplates } from "@/state/automations/editor-actions";
import { getStoredTemplates, getTemplatesError } from "@/state/automations/editor-selectors";
import { getProductTypesUserOwns } from "@/state/products/selectors";
import { useStored } from "@/state/use-stored";
import { TextMedium3, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { actionsMessages as messages } from "./messages";
import { getTemplateEntries, type TemplateEntry } from "./template-entries";

interface TemplateProps extends TemplateEntry {
  productTypesUserOwns: readonly string[];
  onPress: () => void;
}

/** One template: what it is about, and whether the home can start it. */
export function Template({ name, productTypesUserOwns, onPress, ...events }: TemplateProps) {
  const needed = events.when[0]?.devices?.[0];
  const isOwned = !needed || productTypesUserOwns.includes(needed);
  return (
    <TouchableArea
      a11y={{ label: name, hint: a11yMessages.a11yAddAction, role: "button" }}
      qaName="template"
      onPress={onPress}
      style={styles.template}
    >
      <View style={styles.icons}>
        <IconsSummary icons={summarise(events.when, events.while, events.then)} />
        {!isOwned && <Icon type="INFO" />}
      </View>
      <TextMedium3 {...getQAProps("template.name")}>{name}</TextMedium3>
    </TouchableArea>
  );
}

/** The templates aren't kept, so that a later start has none. */
function useTemplates() {
  const dispatch = useDispatch();
  const areMissing = useSelector(getStoredTemplates) === undefined;
  const error = useSelector(getTemplatesError);
  const [earlierError, setEarlierError] = useState(error);
  const read = () => {
    setEarlierError(error);
    dispatch(getTemplates());
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: a failed read is repeated by the user
  useEffect(() => {
    if (areMissing) read();
  }, [areMissing]);
  return { areMissing, hasFailed: areMissing && error !== earlierError, read };
}

interface TemplateListProps {
  currentFilter: CurrentFilter;
  productControlId?: string;
}

/** What the home could do by itself. Each row leads to a closer look. */
export function TemplateList({ currentFilter, productControlId }: TemplateListProps) {
  const { areMissing, hasFailed, read } = useTemplates();
  const templates = useStored(getTemplateEntries, currentFilter);
  const productTypesUserOwns = useStored(getProductTypesUserOwns);
  if (hasFailed) return <NotRead text={messages.templatesFailed} onRetry={read} />;
  if (areMissing) return <LoadingActivity isOverlay={false} />;
  if (templates.length === 0) {
    return (
      <View style={styles.state}>
        <TextRegular3Center>{messages.noTemplates}</TextRegular3Center>
      </View>
    );
  }
  return (
    <View style={styles.list}>
      {templates.map((template) => (
        <Template
          key={template.id}
          {...template}
          productTypesUserOwns={productTypesUserOwns}
          onPress={() =>
            void corvelNavigate.push(screenIds.actionPreview, { item: template, productControlId })
          }
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: size.ss5 },
  template: {
    gap: size.ss4,
    padding: size.ss5,
    borderWidth: 1,
    borderRadius: size.br2,
    borderColor: theme.colors.stone,
    backgroundColor: theme.colors.white,
  },
  icons: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  state: { gap: size.ss6, padding: size.ss8 },
});
