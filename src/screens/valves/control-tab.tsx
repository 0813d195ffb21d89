/*
 * Wraps the heating tab for a valve and fills its notice area. From top to bottom this holds the
 * beta badge, a banner for each valve in install mode, and a banner that leads to the explanation
 * of calibration. The last one appears only if the parent passes the callback for it, so the
 * parent decides when there is something to calibrate.
 */
import { StyleSheet, View } from "react-native";
import { Closable } from "@/components/permissions/closable";
import { HeatingTab } from "@/parts/heating/heating-tab";
import { BetaBadge } from "@/parts/product-control/beta-badge";
import type { RefreshLocks } from "@/parts/product-control/pull-to-refresh";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { useStored } from "@/state/use-stored";
import { getTrvsInInstallMode } from "@/state/valves/readers";
import { getScreenName } from "@/state/valves/tracking";
import { CtaBanner } from "./cta-banner";
import { InstallModeBanner } from "./install-mode";
import { bannerMessages } from "./messages";

/**
 * What comes from RefreshLocks isn't used here. It's collected as the rest of the props and handed
 * on to the heating tab, so new members there need no change in this component.
 */
interface ControlTabProps extends RefreshLocks {
  productId: string;
  /** Explains calibration. Missing while there is nothing to calibrate. */
  onShowSettlingIn?: () => void;
  /** A calibration is about to begin. */
  isStarting: boolean;
}

/** What a valve does now, and everything to change that. */
export function ControlTab({ productId, onShowSettlingIn, isStarting, ...locks }: ControlTabProps) {
  // Closes only the calibration banner below; the banners for install mode look up the missing
  // right themselves.
  const missingRight = useStored(getMissingRight);
  // A list of device ids, since one product can stand for several valves. If none is in install
  // mode, the list yields no banners.
  const inInstallMode = useStored(getTrvsInInstallMode, productId);
  return (
    <HeatingTab
      {...locks}
      productId={productId}
      trackedName={getScreenName("CONTROL")}
      notice={
        <>
          <View style={styles.badge}>
            <BetaBadge />
          </View>
          {inInstallMode.map((id) => (
            <InstallModeBanner key={id} deviceId={id} />
          ))}
          {onShowSettlingIn && (
            <Closable reason={missingRight} name={bannerMessages.text}>
              <CtaBanner
                textMessage={bannerMessages.text}
                buttonMessage={bannerMessages.button}
                a11yHint={bannerMessages.hint}
                isLoading={isStarting}
                onPress={onShowSettlingIn}
              />
            </Closable>
          )}
        </>
      }
    />
  );
}

const styles = StyleSheet.create({ badge: { alignItems: "center" } });
