namespace Mirevo.Client.Framework;

/// <summary>The same for a shadow or an outline.</summary>
[Authored]
public class GraphicEffectColorOption
{
    [Optional] public Shadow? Effect;

    public Color[] Options = [];
}
