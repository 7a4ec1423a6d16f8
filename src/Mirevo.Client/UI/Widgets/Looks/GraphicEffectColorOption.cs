namespace Mirevo.Client.UI;

/// <summary>The colours of a shadow or an outline for each option.</summary>
[Authored]
public class GraphicEffectColorOption
{
    [Optional] public Shadow? Effect;

    public Color[] Options = [];
}
