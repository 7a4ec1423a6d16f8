namespace Mirevo.Client.Render;

/// <param name="ResPath">With "{0}" in the place of the skin.</param>
public readonly record struct SkinResKey(string ResPath, uint SkinId);
