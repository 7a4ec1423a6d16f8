/*
 * Names two directions; an AxisType field left unset means Horizontal, the zero value.
 */
namespace Mirevo.Client.Framework;

public enum AxisType { Horizontal, Vertical }
