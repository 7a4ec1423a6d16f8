namespace Mirevo.Engine;

/// <summary>Which shapes of a recipe are meant.</summary>
public enum ModelParts
{
    All,
    /// <summary>Those on the root, which never move.</summary>
    Still,
    Moving,
}
