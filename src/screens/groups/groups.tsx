import { StyleSheet, View } from "react-native";
import { HOME_GROUPING_CONFIG } from "@/api/rights";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { ModalActionSheet } from "@/components/action-sheet/modal-action-sheet";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { CardCell } from "@/components/cell/card-cell";
import { SingleLineIcon } from "@/components/cell/line-rows";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import PermissionsAwareFeature from "@/components/permissions/permissions-aware-feature";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { CtaBox } from "@/components/text/content-styles";
import { BetaSticker } from "@/icons/beta-sticker";
import { Icon } from "@/icons/icon";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { typeNames } from "@/nodes/profile";
import type { ProductItem } from "@/nodes/types";
import { groupsMessages as messages } from "@/parts/groups/messages";
import { PullToRefresh } from "@/parts/product-control/pull-to-refresh";
import { getTRVGroupBetaEnabled } from "@/state/feature-flags/selectors";
import { getGroupItems } from "@/state/groups/selectors";
import { getGuestPermissionKey } from "@/state/permissions/selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { TextMedium4, TextMedium5, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

const openGroup = (props: { id: string } | { isTrv: boolean }) =>
  void corvelNavigate.push(screenIds.groupsEdit, props);

function GroupCard({ id, type, state, props }: ProductItem) {
  const isTrv = type === typeNames.TRV_CONTROL;
  const isBeta = useStored(getTRVGroupBetaEnabled) && isTrv;
  const count = props.consumers?.length ?? 0;
  const kind = formatMessage(isTrv ? messages.trvsSelection : messages.lightsSelection, { count });
  return (
    <CardCell
      text={state.name}
      subtext={`${count} ${kind}`}
      iconLeft={isTrv ? "TRV_GROUP" : "LIGHT_GROUP"}
      a11yHint={messages.a11yHintEditGroup}
      sticker={isBeta && <BetaSticker />}
      onPress={() => openGroup({ id })}
    />
  );
}

const GroupList = ({ groups }: { groups: readonly ProductItem[] }) => (
  <WidthContainer style={styles.list}>
    {groups.map((group) => (
      <GroupCard key={group.id} {...group} />
    ))}
  </WidthContainer>
);

const GroupEmpty = () => (
  <View style={styles.empty}>
    <Icon type="UNION" size="LARGE" />
    <TextMedium4 role="heading">{messages.noGroupedDevices}</TextMedium4>
    <TextRegular3Center>{messages.groupsEmpty}</TextRegular3Center>
  </View>
);

/** The groups of the home, and the way to a new one. */
export function Groups() {
  const groups = useStored(getGroupItems);
  const isBeta = useStored(getTRVGroupBetaEnabled);
  const permission = useStored(getGuestPermissionKey, HOME_GROUPING_CONFIG);
  const { isVisible, open, close } = useModalVisible(false);
  const choose = (isTrv: boolean) => () => {
    openGroup({ isTrv });
    close();
  };
  return (
    <Container>
      <Header title={messages.groupsTitle} hideSettings a11yFocusOnTitle />
      <Alert />
      <PullToRefresh>
        <PermissionsAwareFeature permission={permission}>
          {groups.length === 0 ? <GroupEmpty /> : <GroupList groups={groups} />}
        </PermissionsAwareFeature>
      </PullToRefresh>
      <CtaBox>
        <PermissionsAwareFeature permission={permission}>
          <Button
            message={messages.createGroupButton}
            a11yHint={a11yMessages.a11yCreateGroup}
            hasNoMargin
            onPress={open}
            qaName="groups.list"
          />
        </PermissionsAwareFeature>
      </CtaBox>
      <ModalActionSheet isModalVisible={isVisible} onClose={close} isButtonHidden>
        <View style={styles.sheetTitle}>
          <TextMedium5 role="heading">{messages.newGroup}</TextMedium5>
        </View>
        <SingleLineIcon
          text={messages.lightGroup}
          icon="LIGHT_GROUP"
          a11yHint={a11yMessages.a11yCreateGroup}
          onPress={choose(false)}
        />
        <SingleLineIcon
          text={messages.trvGroup}
          icon="TRV_GROUP"
          hasKeyline={false}
          a11yHint={a11yMessages.a11yCreateGroup}
          onPress={choose(true)}
        >
          {isBeta && <BetaSticker />}
        </SingleLineIcon>
      </ModalActionSheet>
    </Container>
  );
}

const styles = StyleSheet.create({
  list: { padding: size.ss8 },
  empty: { alignItems: "center", gap: size.ss5, padding: size.ss9, paddingTop: size.ss12 },
  sheetTitle: { paddingBottom: size.ss5, paddingHorizontal: size.ss8, backgroundColor: theme.colors.white },
});
