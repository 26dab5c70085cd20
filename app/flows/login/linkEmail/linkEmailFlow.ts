/*
 * Keeps the flow for linking an e-mail address as one machine in a Jotai atom. Components read its
 * state through the hook, and code outside components sends events through plain functions that
 * write to the same atom in the shared store.
 */
import { useAtom } from "jotai";
import { store } from "@/atoms/atomStore";
import { atomWithMachine } from "@/atoms/atomWithMachine";
import { inspectionLogger } from "../machineLogs";
import { readCodeTags } from "../verification/readCodeTags";
import { linkEmailMachine, type LinkEmailEvent } from "./linkEmailMachine";

export const linkEmailFlowMachineAtom = atomWithMachine(linkEmailMachine, () => ({
  id: "linkEmailFlow",
  inspect: (event) => inspectionLogger({ event, actorName: "linkEmailFlow" }),
}));

/**
 * The code tags come from the machine's children, not from its own state. machine and send are
 * spread last, so they win over a tag of the same name.
 */
export const useLinkEmailFlow = () => {
  const [machine, send] = useAtom(linkEmailFlowMachineAtom);
  return { ...readCodeTags(machine.children), machine, send };
};

const send = (event: LinkEmailEvent) => store.set(linkEmailFlowMachineAtom, event);

export const linkEmailFlow = {
  sendOnLinkFlowStarted: () => send({ type: "onLinkFlowStarted" }),
  sendOnEnteredEmail: (email: string) => send({ type: "onEnteredEmail", email }),
  sendOnResetEmail: () => send({ type: "onResetEmail" }),
  sendOnCodeEntered: (code: string) => send({ type: "onCodeEntered", code }),
  sendOnHelpOpened: () => send({ type: "onHelpOpened" }),
  sendOnCodeRequested: (email: string) => send({ type: "onCodeRequested", email }),
  sendOnSetCodeNextAvailableAt: (timestamp: number) => send({ type: "onSetCodeNextAvailableAt", timestamp }),
  sendOnStartChangeEmail: () => send({ type: "onStartChangeEmail" }),
};
