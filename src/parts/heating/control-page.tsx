import { type ReactNode, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { Container } from "@/components/screen/screen";
import { Header, type HeaderProps } from "@/components/screen/screen-header";
import { Tab } from "@/components/tabs/lockable-tabs";
import { TabContainer } from "@/components/tabs/tab-container";
import { LockablePullToRefresh, type RefreshLocks } from "@/parts/product-control/pull-to-refresh";
import { trackView } from "@/state/analytics/actions";
import { getIsAccessibilityEnabled } from "@/state/application/selectors";
import type { MessageDescriptor } from "@/texts/messages";

export interface ControlTab {
  title: MessageDescriptor;
  /** The name under which analytics know the tab. */
  trackingName: string;
  /** The alerts with a fixed id that the tab shows besides the generic ones; without the list it shows all. */
  includedAlerts?: readonly string[];
  /** What happens besides reading the home when the user pulls the tab down. */
  onRefresh?: () => void;
  render: (locks: RefreshLocks) => ReactNode;
}

interface TabsProps {
  tabs: readonly ControlTab[];
  /** Each change to an index shows that tab. */
  currentTab?: number | null;
}

function Tabs({ tabs, currentTab }: TabsProps) {
  const dispatch = useDispatch();
  const isScreenReaderOn = useSelector(getIsAccessibilityEnabled);
  const [shownTab, setShownTab] = useState(currentTab ?? 0);
  const onTabChangeEnd = (index: number) => {
    setShownTab(index);
    if (tabs[index]) dispatch(trackView(tabs[index].trackingName));
  };
  return (
    <TabContainer
      tabTitles={tabs.map(({ title }) => title)}
      currentTab={currentTab}
      scrollLock={isScreenReaderOn}
      hideTabs={tabs.length === 1}
      onTabChangeEnd={onTabChangeEnd}
    >
      {tabs.map(({ title, includedAlerts, onRefresh, render }, index) => (
        <Tab key={title.id}>
          {index === shownTab && <Alert includedAlerts={includedAlerts} />}
          <LockablePullToRefresh onRefresh={onRefresh}>{render}</LockablePullToRefresh>
        </Tab>
      ))}
    </TabContainer>
  );
}

interface ControlPageProps extends HeaderProps, TabsProps {
  /** Puts something around the tabs, or in their place. */
  renderContent?: (tabs: ReactNode) => ReactNode;
}

/** A product's page: its header over the tabs with its controls, its week and whatever else it offers. */
export function ControlPage({ tabs, currentTab, renderContent, ...header }: ControlPageProps) {
  const content = <Tabs tabs={tabs} currentTab={currentTab} />;
  return (
    <Container>
      <Header {...header} showLastUpdated a11yFocusOnTitle />
      {renderContent ? renderContent(content) : content}
    </Container>
  );
}
