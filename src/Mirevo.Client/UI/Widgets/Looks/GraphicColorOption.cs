namespace Mirevo.Client.UI;

/// <summary>The colours of a graphic for each option. Several graphics can switch together.</summary>
[Authored]
public class GraphicColorOption
{
    [Optional] public Graphic? Graphic;

    public Color[] Options = [];
}
