import { type ReactNode, useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { useIsGone } from "@/components/layout/use-is-gone";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { CompactStatus } from "@/components/status/compact-status";
import { LoadingActivity } from "@/components/status/loading-activity";
import { getColor } from "@/components/status/status-types";
import { TopTabBar } from "@/components/tabs/top-tab-bar";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { screenIds } from "@/navigation/screen-ids";
import { heatSageStatusTypes } from "@/nodes/boiler-monitor/vocabulary";
import { PullToRefresh } from "@/parts/product-control/pull-to-refresh";
import { getFaults, onboardingOffered } from "@/state/boiler-monitor/actions";
import type { Fault } from "@/state/boiler-monitor/faults";
import {
  getAreFaultsRead,
  getFaultList,
  getIsOnboardingOffered,
  getMonitor,
  getOnline,
  getOpenFaults,
  getShowHSGFOnboardingModal,
  getStandardScreenProps,
} from "@/state/boiler-monitor/selectors";
import { getNameForProduct } from "@/state/products/selectors";
import { useFresh } from "@/state/use-fresh";
import { useStored } from "@/state/use-stored";
import { css } from "@/theme/browser-styles";
import { TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { getBoilerStatus, toEvent } from "./boiler-status";
import { EventLog } from "./event-log";
import { fullEditionMessages as messages } from "./messages";
import { HeatSageProductOffline } from "./offline";
import { StatusBoxHSGFull } from "./status-box-full";
import { BoilerUsage } from "./usage/boiler-usage";

interface HSGFProps {
  /** Of the boiler monitor. */
  id: string;
}

/** Holds the status in one line, over the title of the page. */
export const CompactStatusContainer = ({ isShown, children }: { isShown: boolean; children: ReactNode }) => (
  <View aria-hidden={!isShown} style={[styles.compact, !isShown && styles.hidden]}>
    <View style={styles.compactBox}>{children}</View>
  </View>
);

/** Keeps the tabs in reach once what is above them has scrolled away. */
export const TopTabBarWrapper = ({ isCompact, children }: { isCompact: boolean; children: ReactNode }) => (
  <View style={[styles.tabs, isCompact && styles.pinned]}>{children}</View>
);

const openFault = (id: string, alert: Fault) =>
  void corvelNavigate.push(screenIds.heatSageFaultSummary, { alert, id });

/** Offers to get to know the monitor, once a run by itself. */
function OnboardingButton({ id }: HSGFProps) {
  const dispatch = useDispatch();
  const isNew = useSelector(getShowHSGFOnboardingModal);
  const isOffered = useSelector(getIsOnboardingOffered);
  const isVisible = useIsScreenVisible();
  const isToOpen = isNew && !isOffered && isVisible;
  useEffect(() => {
    if (!isToOpen) return;
    dispatch(onboardingOffered());
    void corvelNavigate.showModal(screenIds.hsgOnboarding, { id });
  }, [dispatch, id, isToOpen]);
  return isNew ? (
    <Button.Secondary
      message={messages.getStarted}
      onPress={() => void corvelNavigate.showModal(screenIds.hsgOnboarding, { id })}
      isXtraSmall
    />
  ) : (
    <Button.Flat
      message={messages.remindMe}
      onPress={() => void corvelNavigate.push(screenIds.hsgOnboarding, { id, fromSettings: true })}
      isXtraSmall
    />
  );
}

function EventLogTab({ id }: HSGFProps) {
  const faults = useStored(getFaultList, { id });
  const hasFailure = useStored((state) => getOpenFaults(state, { id }).length > 0);
  const isRead = useStored(getAreFaultsRead, { id });
  const { isLoadingFaults } = useStored(getMonitor, { id });
  if (!isRead && isLoadingFaults) return <LoadingActivity isOverlay={false} />;
  const events = faults.map((fault) => ({ ...toEvent(fault), onPress: () => openFault(id, fault) }));
  return (
    <>
      <EventLog events={events} hasFailure={hasFailure} />
      {isRead && faults.length === 0 && (
        <TextRegular3Center style={styles.empty}>{messages.noEvents}</TextRegular3Center>
      )}
    </>
  );
}

const TABS = [{ title: messages.usageTitle }, { title: messages.eventLogTitle }];

function OnlinePage({ id }: HSGFProps) {
  const dispatch = useDispatch();
  const name = useStored(getNameForProduct, { id });
  const { fault, isLoading, ...status } = useStored(getBoilerStatus, id);
  const failure = useStored(getStandardScreenProps, { id });
  const isVisible = useIsScreenVisible();
  const [tab, setTab] = useState(0);
  const [refreshes, setRefreshes] = useState(0);
  const statusBox = useRef<View>(null);
  const isCompact = useIsGone(statusBox);

  const readFaults = () => {
    if (isVisible) dispatch(getFaults({ id }));
  };
  // Also on the way back from elsewhere. A new failure has a new fault behind it.
  useFresh(readFaults, {
    subject: `${id} ${isVisible} ${failure.isFailing} ${failure.failureTimestamp}`,
    failure: useStored(getMonitor, { id }).faultsFailure,
  });
  const refresh = () => {
    dispatch(getFaults({ id }));
    setRefreshes(refreshes + 1);
  };

  const colour =
    status.status === heatSageStatusTypes.SYSTEM_CHECK ? theme.colors.sapphire : getColor(status.status);
  return (
    <Container>
      <Header title={name} id={id} showLastUpdated a11yFocusOnTitle />
      <CompactStatusContainer isShown={isCompact && !isLoading}>
        <CompactStatus message={status.title} color={colour} />
      </CompactStatusContainer>
      <Alert />
      <PullToRefresh onRefresh={refresh}>
        <View ref={statusBox} style={styles.status}>
          <StatusBoxHSGFull
            {...status}
            isLoading={isLoading}
            onPress={fault && (() => openFault(id, fault))}
          />
        </View>
        <View style={styles.onboarding}>
          <OnboardingButton id={id} />
        </View>
        <TopTabBarWrapper isCompact={isCompact}>
          <WidthContainer>
            <TopTabBar tabItems={TABS} selectedIndex={tab} onChangeTab={setTab} qaName="hsgf" />
          </WidthContainer>
        </TopTabBarWrapper>
        <WidthContainer style={styles.content}>
          {tab === 0 ? <BoilerUsage id={id} refreshes={refreshes} /> : <EventLogTab id={id} />}
        </WidthContainer>
      </PullToRefresh>
    </Container>
  );
}

/** The page of the monitor's full edition. */
export function HSGF({ id }: HSGFProps) {
  const isOnline = useStored(getOnline, id);
  return isOnline ? <OnlinePage id={id} /> : <HeatSageProductOffline id={id} />;
}

const styles = StyleSheet.create({
  compact: {
    position: "absolute",
    top: 0,
    left: "10%",
    zIndex: 2,
    width: "80%",
    height: 60,
    justifyContent: "center",
    paddingHorizontal: size.ss5,
    pointerEvents: "none",
    transitionProperty: "opacity, visibility",
    transitionDuration: "200ms",
  },
  hidden: { opacity: 0, visibility: "hidden" },
  compactBox: { paddingVertical: size.ss4, backgroundColor: theme.colors.white },
  status: { paddingTop: size.ss6 },
  onboarding: { alignItems: "center" },
  tabs: {
    width: "100%",
    zIndex: 1,
    backgroundColor: theme.colors.white,
    top: 0,
    ...css({ position: "sticky" }),
  },
  pinned: { boxShadow: `0 ${size.ss2}px ${size.ss4}px ${theme.colors.lightGrey}` },
  content: { flexGrow: 1 },
  empty: { padding: size.ss9 },
});
