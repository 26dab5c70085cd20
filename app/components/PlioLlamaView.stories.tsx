import { PlioLlamaView } from "@/components/firstGeneration/views/PlioLlamaView";

export default { title: "LlamaView" };

export const Default = { name: "default", render: () => <PlioLlamaView /> };

export const Loading = { name: "loading", render: () => <PlioLlamaView loading /> };
