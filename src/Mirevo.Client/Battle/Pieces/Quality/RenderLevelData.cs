namespace Mirevo.Client.Battle;

/// <summary>A figure that follows the graphics quality.</summary>
public struct RenderLevelData : IEntityData;
