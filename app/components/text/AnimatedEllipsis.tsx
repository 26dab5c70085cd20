import { useEffect, useState } from "react";
import { PlatformText } from "./PlatformText";

const STEP_DURATION = 500;
// Non-breaking spaces keep the width the same, so that the text before the dots does not move.
const steps = [".\u00A0\u00A0", "..\u00A0", "..."];

export const AnimatedEllipsis = () => {
  const [step, setStep] = useState(0);

  useEffect(() => {
    const timer = setInterval(() => setStep((last) => (last + 1) % steps.length), STEP_DURATION);
    return () => clearInterval(timer);
  }, []);

  return <PlatformText>{steps[step]}</PlatformText>;
};
