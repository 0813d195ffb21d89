/*
 * Serves the nodes of the home as the platform's products and devices, and turns changes of those
 * items back into changes of nodes. Reading decodes the nodes of all homes of the account anew for
 * each request, so no items are kept here. Writing takes a snapshot of one home, has an encoder
 * work out the changes, and commits them. What has to be created comes later: the answer carries a
 * reference, and the polling route tells how far it is.
 */
import { readDeviceProps } from "@/nodes/device-props";
import { encodeState } from "@/nodes/encode";
import { createHomeDecoder } from "@/nodes/home-decoder";
import { encodeMimicMode, findFakeOccupancyNode, type MimicMode } from "@/nodes/hub/mimic-mode";
import { encodeGroup, type GroupChange } from "@/nodes/lights/group-encoder";
import { parentId } from "@/nodes/lights/light-bridge";
import { encodeLightBridge } from "@/nodes/lights/light-bridge-encoder";
import { findHub } from "@/nodes/lookups";
import { deviceRegistry, productRegistry } from "@/nodes/registries";
import type { DeviceItem, ProductItem } from "@/nodes/types";
import type { Account } from "./first-state";
import type { NodeChanges } from "./node-changes";
import { type HomeRequest, Refusal } from "./router";
import type { SessionRoutes } from "./session";
import type { SimulatedHome } from "./simulated-home";

/** How long a new group, mimic mode or light bridge takes to come, in milliseconds. */
const CREATION_TIME = 2000;

/** The platform's products and devices: the same nodes as items, and changes of them by their type. */
export function deviceRoutes(home: SimulatedHome, changes: NodeChanges): SessionRoutes {
  // Covers all homes of the account, so a single product or device is found without a `homeId`.
  const nodesOf = (account: Account) =>
    Object.keys(account.homes).flatMap((homeId) => home.graph.snapshot(homeId));
  const productsOf = (account: Account) => createHomeDecoder<ProductItem>(productRegistry)(nodesOf(account));
  const devicesOf = (account: Account) =>
    createHomeDecoder<DeviceItem>(deviceRegistry, readDeviceProps)(nodesOf(account));

  // Searches only the items it is given, so one that belongs to somebody else gives 404, just like
  // one that doesn't exist.
  function find<Item extends { id: string }>(items: Item[], { params }: HomeRequest): Item {
    const item = items.find(({ id }) => id === params.id);
    if (!item) throw new Refusal(404, "NOT_FOUND");
    return item;
  }

  // Refuses with 403 unless the account has the home named by `homeId`. Routes call it before they
  // change anything.
  function homeOf(account: Account, { query }: HomeRequest) {
    const found = home.homeOf(account, query.get("homeId"));
    if (!found) throw new Refusal(403, "NOT_AUTHORIZED");
    return found;
  }

  return {
    "GET /1.0/products"(account, request) {
      const { id: homeId } = homeOf(account, request);
      // A missing `after` is null and becomes 0, which lets every product through. With a later
      // time, products that don't tell when they were created count as 0 and drop out.
      const after = Number(request.query.get("after"));
      // The products come from all homes of the account, so they are narrowed down by the home of
      // the node with the same id.
      const isOfHome = ({ id }: ProductItem) => home.graph.get(id)?.homeId === homeId;
      return productsOf(account).filter((product) => isOfHome(product) && (product.created ?? 0) >= after);
    },
    "GET /1.0/product/:id": (account, request) => find(productsOf(account), request),
    "GET /1.0/devices/:id": (account, request) => find(devicesOf(account), request),

    async "DELETE /1.0/devices/:ids"(account, request) {
      // Called for its refusal alone, as the removal goes by account and id.
      homeOf(account, request);
      // Several devices can go in one request: `a,b` removes both. They are removed at the same
      // time, and if one fails the request fails, though the others aren't taken back.
      const ids = request.params.ids?.split(",") ?? [];
      await Promise.all(ids.map((id) => changes.remove(account, id)));
    },

    async "POST /1.0/nodes/:type/:id"(account, request) {
      const { id: homeId } = homeOf(account, request);
      const { id = "", type = "" } = request.params;
      // The encoder compares with the nodes as they are before the change, so the snapshot has to
      // be taken before the commit.
      const items = encodeState(id, type, request.body as object, home.graph.snapshot(homeId));
      await changes.commit(account, homeId, items);
    },

    async "POST /1.0/product-groups"(account, request) {
      const { id: homeId } = homeOf(account, request);
      // Undefined in place of a group asks for a new one; the items then hold its creation, and
      // the changes to groups that lose a light.
      const items = encodeGroup(request.body as GroupChange, undefined, home.graph.snapshot(homeId));
      const creation = items.find(({ type }) => type === "NODE_CREATE");
      // Covers both an encoder that found nothing to create and the type, which has to be narrowed
      // before `payload` can be read.
      if (creation?.type !== "NODE_CREATE") throw new Refusal(400, "MALFORMED_REQUEST");
      // A light leaves its old group before it joins the new one.
      await changes.commit(
        account,
        homeId,
        items.filter((item) => item !== creation),
      );
      // Answers before the group exists. The reference leads to it once the creation time has
      // passed.
      return { poll: changes.create(account, homeId, creation.payload, CREATION_TIME) };
    },
    async "PUT /1.0/product-groups/:id"(account, request) {
      const { id: homeId } = homeOf(account, request);
      const nodes = home.graph.snapshot(homeId);
      // Looks among the nodes of this home alone, so a group from another home of the account
      // gives 404.
      const group = find(nodes, request);
      await changes.commit(account, homeId, encodeGroup(request.body as GroupChange, group, nodes));
    },

    async "POST /1.0/mimic-mode"(account, request) {
      const { id: homeId } = homeOf(account, request);
      const nodes = home.graph.snapshot(homeId);
      const settings = request.body as Partial<MimicMode>;
      const [item] = encodeMimicMode(settings, findFakeOccupancyNode(nodes), nodes);
      // The first time there is no node to change, so one is created and the answer gains a
      // `poll`. Later the change is committed before the answer, and without an item there is
      // nothing to do.
      if (item?.type === "NODE_CREATE") {
        return { ...settings, poll: changes.create(account, homeId, item.payload, CREATION_TIME) };
      }
      if (item) await changes.commit(account, homeId, [item]);
      return settings;
    },

    async "POST /1.0/philips-hue/create"(account, request) {
      const { id: homeId } = homeOf(account, request);
      const nodes = home.graph.snapshot(homeId);
      const id = parentId(nodes);
      // A home that already has its bridge gets the id at once and no second bridge. Only
      // otherwise does the app have to poll.
      if (id) return { id };
      const [item] = encodeLightBridge({ state: {}, hubNode: findHub(nodes) });
      if (item?.type !== "NODE_CREATE") throw new Refusal(400, "MALFORMED_REQUEST");
      return { poll: changes.create(account, homeId, item.payload, CREATION_TIME) };
    },

    "GET /1.0/node-creation/poll/:reference": (_, { params: { reference = "" } }) => ({
      nodes: [changes.statusOf(reference)],
    }),

    "POST /1.0/user/:userId/hub"(account, request) {
      const claimed = homeOf(account, request);
      const { code = "" } = request.body as { code?: string };
      // The hub joins the home that passed the check above, and the answer gives its id, by which
      // it can be read as a device.
      return { id: home.hubs.claim(code, claimed) };
    },
  };
}
