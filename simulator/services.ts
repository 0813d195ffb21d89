/*
 * Builds the services that the server appends to the list a home already keeps, and the merged
 * routes, resets, ticks and closing all go through that list. Values that several services need
 * are made first and handed over as arguments, so the rows that use them share one instance. The
 * home has run its first reset before these rows join it, so each must start out usable without
 * waiting for one. When two rows name the same route, the later row's handler wins, and within a
 * row `routes` wins over `session`. The rows with only a `close` do their connecting while the
 * list is being built, and keep the returned function to undo it.
 */
import type { Server } from "node:http";
import { accountLinks } from "./account-links";
import { accountRoutes, passwordRoutes } from "./account-services";
import { connectAlarm } from "./alarm/connections";
import { alarmHistory } from "./alarm/history";
import { keypadRoutes } from "./alarm/keypad";
import { alarmMemberRoutes } from "./alarm/members";
import { alertChannelRoutes } from "./alert-channels";
import { automationService } from "./automations/service";
import { boilerFaults } from "./boiler-monitor/faults";
import { attachBroker } from "./broker";
import { cameraService } from "./camera/service";
import { controlRoutes } from "./control";
import { deviceRoutes } from "./device-service";
import { energyDisplayRoutes } from "./energy/account-service";
import { carChargers } from "./energy/chargers";
import { smartMeters } from "./energy/meters";
import { energySupplier } from "./energy/supplier";
import { eventStreams } from "./event-streams";
import { failureAlerts } from "./heating/failure-alerts";
import { leaveOnReset } from "./heating/receivers";
import { tankRoutes } from "./heating/tank-service";
import { followZoneDevices } from "./heating/zone-presence";
import { connectZones } from "./heating/zones";
import { heatingCosts } from "./heating-costs/service";
import { homeServiceRoutes, pictureRoutes } from "./home-service";
import { identityRoutes } from "./identity-service";
import { invitationRoutes } from "./invitations";
import { connectLights } from "./lights/switching";
import { dropDeadLinks, removeDependents } from "./links";
import { measurementRoutes } from "./measurements";
import { nodeChanges } from "./node-changes";
import { nodeRoutes } from "./node-service";
import { customerRoutes, offerRoutes } from "./offers/service";
import { outsideRoutes } from "./outside/control";
import { publicRoutes } from "./public-pages";
import { reportRoutes } from "./report-services";
import { scheduleCosts } from "./schedule-costs";
import { waterRecord } from "./sensors/water";
import type { Service } from "./service";
import { serviceStatusRoutes } from "./service-status";
import type { SimulatedHome } from "./simulated-home";
import { troubleshootingRoutes } from "./troubleshooting/service";
import { weatherRoutes } from "./weather/service";

/**
 * All that the server adds to a home. A new service has one row here. They start, answer, begin anew and live in this
 * order, and hear in it of what changes in the homes.
 */
export function startServices(home: SimulatedHome, server: Server): Service[] {
  // Phones hear of a change before anything follows from it.
  const broker = attachBroker(server, home);
  // Others build on these.
  const changes = nodeChanges(home);
  // It is a row of its own and also lends `eventsOf` to the water record. That function is passed
  // on bare, so it has to work without being called on `events`.
  const events = eventStreams(home);
  // The car chargers take `findElectricTariff` from it, also as a bare function. Their row comes
  // before this one, so it has to exist before the list is built, and on a reset or a tick the
  // chargers have their turn first.
  const costs = heatingCosts(home);
  // Made before the supplier but listed after it: the order here decides which is set up first,
  // the order of the rows which one resets, lives and closes first. The energy display and the
  // measurements are both given this same instance.
  const meters = smartMeters(home);
  // The energy display gets this very value, so its routes work with the same supplier that the
  // home resets and closes.
  const supplier = energySupplier(home);
  return [
    broker,
    { routes: identityRoutes(home) },
    { session: accountRoutes(home), routes: passwordRoutes(home) },
    { session: homeServiceRoutes(home), routes: pictureRoutes(home) },
    { routes: invitationRoutes(home) },
    { session: nodeRoutes(home, changes) },
    { session: deviceRoutes(home, changes) },
    events,
    waterRecord(home, events.eventsOf),
    cameraService(home, server),
    carChargers(home, costs.findElectricTariff),
    costs,
    supplier,
    meters,
    { session: energyDisplayRoutes(home, meters, supplier) },
    { session: measurementRoutes(home, meters) },
    failureAlerts(home),
    boilerFaults(home),
    automationService(home, changes),
    accountLinks(home),
    { session: alarmHistory(home), routes: keypadRoutes(home) },
    { session: alarmMemberRoutes(home, changes) },
    { session: alertChannelRoutes(home) },
    scheduleCosts(home),
    { session: tankRoutes(home) },
    { session: weatherRoutes(home) },
    { session: troubleshootingRoutes(home) },
    { session: customerRoutes, routes: offerRoutes(home) },
    { routes: serviceStatusRoutes(home) },
    { routes: reportRoutes },
    { routes: controlRoutes(home, broker) },
    { routes: outsideRoutes(home) },

    // What devices do to each other, until the home closes.
    { close: connectZones(home) },
    { close: followZoneDevices(home) },
    { close: leaveOnReset(home) },
    { close: connectLights(home) },
    { close: connectAlarm(home) },
    { close: removeDependents(home) },
    { close: dropDeadLinks(home) },

    // Its last page answers to whatever nobody else has taken.
    { routes: publicRoutes(home) },
  ];
}
