import { useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Button } from "@/components/button/button";
import { CardCell } from "@/components/cell/card-cell";
import { FormPage } from "@/components/form/form-page";
import { UnorderedList } from "@/components/list/unordered-list";
import { useBackControl } from "@/components/screen/back-handler";
import { StatusCircle } from "@/components/status-circle/status-circle";
import { WarningBox } from "@/components/warning-box/warning-box";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { returnToChecklist } from "@/parts/heating-onboarding/return-to-checklist";
import { isBuilt } from "@/parts/navigation-menu/menu-item";
import { getGasAnnualConsumption, getTariffs } from "@/state/energy-tariffs/actions";
import { requestAllHeatingCosts } from "@/state/heating-costs/request-all";
import { screenIds as views } from "@/state/heating-onboarding/tracking";
import { getHomeZone } from "@/state/hub/selectors";
import { messages as general } from "@/texts/general";
import { TextMedium5, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { completedMessages, introMessages as intro, supplierMessages as supplier } from "./tariff-messages";

const goBack = () => void corvelNavigate.pop();

/** Tells those whose supplier the app knows from all others. */
export function GasSupplier() {
  const hasLink = isBuilt({ screen: screenIds.qvAccountLink });
  useTrackView(views.gasSupplier);
  return (
    <FormPage title={supplier.title}>
      <TextRegular3>{supplier.body1}</TextRegular3>
      {hasLink && <TextRegular3>{supplier.body2}</TextRegular3>}
      <View style={styles.choices}>
        {hasLink && (
          <CardCell
            text={supplier.kelvane}
            onPress={() => void corvelNavigate.push(screenIds.qvAccountLink)}
          />
        )}
        <CardCell
          text={supplier.other}
          onPress={() => void corvelNavigate.push(screenIds.addGasTariffInfo)}
        />
      </View>
    </FormPage>
  );
}

interface AddTariffInfoProps {
  /** The way back passes over what lies between this page and the checklist. */
  backToStart?: boolean;
}

/** Says what the user should have ready. */
export function AddTariffInfo({ backToStart = false }: AddTariffInfoProps) {
  const leave = backToStart ? returnToChecklist : goBack;
  useTrackView(views.addTariffInfo);
  useBackControl(leave);
  return (
    <FormPage
      title={intro.title}
      backAction={leave}
      actions={
        <Button message={general.next} onPress={() => void corvelNavigate.push(screenIds.gasUnitPrice)} />
      }
    >
      <TextRegular3>{intro.body}</TextRegular3>
      <UnorderedList
        items={[intro.item1, intro.item2, intro.item3]}
        isSmall
        addBulletMargin={false}
        scrollEnabled={false}
      />
      <TextRegular3>{intro.where}</TextRegular3>
      <WarningBox text={intro.tip} isTip isSapphire noTitle isSmall />
      <TextRegular3>{intro.later}</TextRegular3>
    </FormPage>
  );
}

/** Ends the entry, and has the app find out what follows from it. */
export function GasTariffCompleted() {
  const dispatch = useDispatch();
  const timezone = useSelector(getHomeZone);
  useTrackView(views.hctCompleted);
  useBackControl(returnToChecklist);
  const refresh = useEffectEvent(() => {
    dispatch(getTariffs());
    dispatch(getGasAnnualConsumption());
    dispatch(requestAllHeatingCosts(timezone));
  });
  useEffect(() => refresh(), []);
  return (
    <FormPage hideBackButton actions={<Button message={general.done} onPress={returnToChecklist} />}>
      <StatusCircle />
      <TextMedium5 role="heading">{completedMessages.title}</TextMedium5>
      <TextRegular3>{completedMessages.detail}</TextRegular3>
    </FormPage>
  );
}

const styles = StyleSheet.create({ choices: { marginTop: size.ss4 } });
