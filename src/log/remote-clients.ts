import { appInfo } from "@/phone/app-info";
import { phoneProfile } from "@/phone/profile";
import { setAnalyticsClient } from "./analytics";
import { setCrashReportClient } from "./crash-reports";

interface Addresses {
  crashReports?: string;
  analytics?: string;
}

/** Sends one report. What can't be sent is lost: reports never trouble the user. */
function sender(address: string) {
  const { version, buildNumber } = appInfo;
  return (report: object) => {
    const { system, version: systemVersion } = phoneProfile.get();
    const body = JSON.stringify({
      ...report,
      app: `${version}/${buildNumber}`,
      phone: `${system} ${systemVersion}`,
    });
    fetch(address, {
      method: "POST",
      headers: { "Content-Type": "application/json" },
      body,
      keepalive: true,
    }).catch(() => undefined);
  };
}

/** Connects the services that the app reports to, as far as the environment has them. */
export function connectRemoteClients({ crashReports, analytics }: Addresses): void {
  if (crashReports) setCrashReportClient(sender(crashReports));
  if (analytics) setAnalyticsClient(sender(analytics));
}
