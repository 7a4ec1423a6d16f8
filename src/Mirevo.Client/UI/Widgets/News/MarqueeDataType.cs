/*
 * Marks a MarqueeData as one of two kinds, System by default.
 */
namespace Mirevo.Client.UI;

public enum MarqueeDataType { System, Game }
