/*
 * Selects the axis along which ScrollViewPage arranges and moves its pages.
 */
namespace Mirevo.Client.UI;

public enum AxisType { Horizontal, Vertical }
