namespace Mirevo.Engine;

/// <summary>A named place on a bone, for effects and things to hold.</summary>
public sealed record ModelSocket(string Name, string Bone, Vector3 Place);
