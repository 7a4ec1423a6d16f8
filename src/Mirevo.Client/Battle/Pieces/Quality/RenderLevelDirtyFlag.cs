namespace Mirevo.Client.Battle;

/// <summary>The graphics quality has changed since the figure was made.</summary>
public struct RenderLevelDirtyFlag : IEntityData;
