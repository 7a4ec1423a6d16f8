namespace Mirevo.Client.Battle;

/// <summary>The bar above a figure.</summary>
public struct HPSprite : IStateData
{
    public Entity spEntity;
}
