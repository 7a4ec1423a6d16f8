using Mirevo.Engine;

namespace Mirevo.ContentBuilder.Tests;

/// <summary>A class as a game has them: controls are found by name or bound to fields.</summary>
public class Plate : UILink
{
    [Optional] public Text? Title;
    public float Price = 3;
    public Color Ground;
    public Curve Fade = new();
    public Node?[] Stars = [];
    public List<Ware> Wares = [];
    public Dictionary<string, int> Counts = [];

#pragma warning disable IDE1006 // written as the client's windows write them
    [Authored, Optional] Button? _btnBuy = null;
#pragma warning restore IDE1006

    public Button? BuyButton => _btnBuy;
    public int Bought { get; private set; }

    void Buy(int count) => Bought += count;
}
