import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Spacer } from "@/components/screen/spacer";
import { useProductNavigation } from "@/parts/product-navigation/use-product-navigation";
import { useToggle } from "@/state/bulbs/use-toggle";
import { getName, getPoorConnection } from "@/state/dashboard-evolution/device-readers";
import { getGroupContent, getOfflineConsumers, getOnConsumers, getOnline } from "@/state/groups/selectors";
import { getClosedReason } from "@/state/permissions/closed-reason";
import { useStored } from "@/state/use-stored";
import { defineMessages } from "@/texts/messages";
import { size } from "@/theme/theme";
import { cardIds } from "../card-ids";
import { PoorConnection } from "../card-parts/badges";
import { CardLink, CardToggle } from "../card-parts/card-controls";
import { Chevron } from "../card-parts/chevron";
import { DashCardComponent } from "../card-parts/dash-card-component";
import { DashCardExpandableContent } from "../card-parts/dash-card-expandable-content";
import { DashCardTitle } from "../card-parts/dash-card-title";
import { DashCardTitleToggle } from "../card-parts/dash-card-title-toggle";
import { Row } from "../card-parts/row";
import { iconColours } from "../colours";

const messages = defineMessages({
  noLightsAvailable: { id: "dashboard.light-card.troubleshoot", defaultMessage: "No lights available" },
  lightsOn: { id: "dashboard.light-card.lights-on", defaultMessage: "{active}/{total} lights on" },
  showLights: { id: "dashboard.light-card.show-lights", defaultMessage: "Lights of {name}" },
});

/** What a closed group tells of its lights. */
function useGroupStatus(id: string) {
  const total = useStored(getGroupContent, id).length;
  const active = useStored(getOnConsumers, id).length;
  const offline = useStored(getOfflineConsumers, id).length;
  const isOnline = useStored(getOnline, id) ?? false;
  if (!isOnline || offline === total) return messages.noLightsAvailable;
  return active > 0 && active < total ? { ...messages.lightsOn, values: { active, total } } : undefined;
}

const GroupMembers = ({ id }: { id: string }) => (
  <View style={styles.members}>
    {useStored(getGroupContent, id).map((member) => (
      <DashCardTitleToggle key={member.id} {...member} activeColor="merigold" navigateToProduct />
    ))}
  </View>
);

/** Lights that the user switches as one, and each by itself once the card is open. */
export function ProductGroupCard({ id }: { id: string }) {
  const [isExpanded, setIsExpanded] = useState(false);
  const { navigate } = useProductNavigation(id);
  const { toggle, isLoading } = useToggle(id);
  const closedReason = useStored(getClosedReason, id);
  const name = useStored(getName, id);
  const isOnline = useStored(getOnline, id) ?? false;
  const isOn = useStored(getOnConsumers, id).length > 0;
  const hasPoorConnection = useStored(getPoorConnection, id);
  const status = useGroupStatus(id);
  return (
    <DashCardComponent id={id} accessibilityLabel={name} disableOnPress>
      <Row>
        <CardLink
          id={id}
          label={[name, !isExpanded && status]}
          qa={[cardIds.lightGroupCard, name]}
          onPress={navigate}
        >
          <DashCardTitle
            label={name}
            status={isExpanded ? undefined : status}
            icon="GROUP_CONTROL"
            {...iconColours({ isOn, isOnline }, "merigold")}
            isLoading={isLoading}
          />
        </CardLink>
        <Chevron
          label={{ ...messages.showLights, values: { name } }}
          isExpanded={isExpanded}
          onPress={() => setIsExpanded(!isExpanded)}
        />
        <CardToggle
          closedReason={closedReason}
          name={name}
          isOn={isOn}
          isOnline={isOnline}
          onToggle={toggle}
        />
      </Row>
      <DashCardExpandableContent isExpanded={isExpanded} expandedContent={<GroupMembers id={id} />} />
      {hasPoorConnection && (
        <>
          <Spacer size={6} />
          <PoorConnection />
        </>
      )}
    </DashCardComponent>
  );
}

const styles = StyleSheet.create({ members: { gap: size.ss6, paddingTop: size.ss8 } });
