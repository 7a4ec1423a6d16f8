namespace Mirevo.Engine;

/// <summary>Order in which the parts of all effects are drawn.</summary>
enum FxLayer { Flat, Covering, Glowing }
