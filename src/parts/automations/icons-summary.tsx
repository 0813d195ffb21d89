import { StyleSheet, View } from "react-native";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import type { EventDefinition } from "@/state/automations/form-types";
import { TextMedium2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

export interface EventIcons {
  when?: IconType;
  while?: IconType;
  /** The first thing that happens, and how many there are. */
  then?: { type: IconType; count: number };
}

type Definitions = readonly Pick<EventDefinition, "icon">[];

/** The icons for what starts an automation, when that counts, and all that it does. */
export function summarise([when]: Definitions, [condition]: Definitions, results: Definitions): EventIcons {
  const iconOf = (definition: Definitions[number] | undefined) =>
    definition && (definition.icon ?? "CORVEL_ICON");
  const type = iconOf(results[0]);
  return {
    when: iconOf(when),
    while: iconOf(condition),
    // biome-ignore lint/suspicious/noThenProperty: the groups of events have these names
    then: type && { type, count: results.length },
  };
}

/** What starts an automation, when that counts, and what it does, at a glance. */
export const IconsSummary = ({ icons }: { icons: EventIcons }) => (
  <View style={styles.row}>
    {icons.when && <Icon type={icons.when} size="LARGE" />}
    {icons.while && <Icon type={icons.while} size="LARGE" />}
    {icons.then?.count === 1 && <Icon type={icons.then.type} size="LARGE" />}
    {icons.then && icons.then.count > 1 && (
      <View style={styles.badge}>
        <TextMedium2Center allowResize={false}>{String(icons.then.count)}</TextMedium2Center>
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: size.ss5 },
  badge: {
    width: 30,
    height: 30,
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 15,
    borderColor: theme.colors.slate,
  },
});
