namespace Mirevo.Engine;

/// <param name="Parent">Index of the bone it hangs on; −1 for the root.</param>
/// <param name="Place">Relative to its parent.</param>
public sealed record ModelBone(string Name, int Parent, Vector3 Place);
