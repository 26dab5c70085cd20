/** The running link flow, and the events by which its screens move it. */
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

export const useLinkEmailFlow = () => {
  const [machine, send] = useAtom(linkEmailFlowMachineAtom);
  return { ...readCodeTags(machine.children), machine, send };
};

const send = (event: LinkEmailEvent) => store.set(linkEmailFlowMachineAtom, event);

export const sendOnLinkFlowStarted = () => send({ type: "onLinkFlowStarted" });
export const sendOnEnteredEmail = (email: string) => send({ type: "onEnteredEmail", email });
export const sendOnResetEmail = () => send({ type: "onResetEmail" });
export const sendOnCodeEntered = (code: string) => send({ type: "onCodeEntered", code });
export const sendOnHelpOpened = () => send({ type: "onHelpOpened" });
export const sendOnCodeRequested = (email: string) => send({ type: "onCodeRequested", email });
export const sendOnSetCodeNextAvailableAt = (timestamp: number) =>
  send({ type: "onSetCodeNextAvailableAt", timestamp });
export const sendOnStartChangeEmail = () => send({ type: "onStartChangeEmail" });
