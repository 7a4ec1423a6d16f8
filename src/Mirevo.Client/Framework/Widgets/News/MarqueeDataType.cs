/*
 * Sorts queued marquee messages by kind; one whose MarqueeType is unset counts as System, the zero
 * value.
 */
namespace Mirevo.Client.Framework;

public enum MarqueeDataType { System, Game }
