import { Component, type ErrorInfo, type ReactNode } from "react";
import { logAnything } from "@/logging/logAnything";

type FailureGuardProps = {
  /** For the makers' records. */
  name: string;
  /** What the content is about: with another subject it is tried again. */
  subject?: unknown;
  /** What stands in the place of what cannot be drawn; nothing, if left out. */
  renderFailure?: (retry: () => void) => ReactNode;
  children: ReactNode;
};

/** What cannot be drawn takes nothing else along. */
export class FailureGuard extends Component<FailureGuardProps, { hasFailed: boolean }> {
  static getDerivedStateFromError = () => ({ hasFailed: true });

  state = { hasFailed: false };

  componentDidCatch(err: unknown, { componentStack }: ErrorInfo) {
    logAnything("UNEXPECTED_EVENT", {
      action: "FailureGuard",
      msg: "Cannot be drawn",
      err,
      info: { name: this.props.name, within: componentStack?.slice(0, 500) },
    });
  }

  componentDidUpdate({ subject }: FailureGuardProps) {
    if (this.state.hasFailed && subject !== this.props.subject) this.retry();
  }

  retry = () => this.setState({ hasFailed: false });

  render() {
    const { renderFailure, children } = this.props;
    return this.state.hasFailed ? renderFailure?.(this.retry) : children;
  }
}
