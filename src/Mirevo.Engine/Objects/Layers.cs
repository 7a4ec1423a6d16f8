namespace Mirevo.Engine;

/// <summary>Names of the 32 layers that nodes can lie on.</summary>
public static class Layers
{
    public const int Default = 0, UI = 5, MainScene = 8;

    static readonly string?[] _names = new string?[32];

    static Layers()
    {
        (_names[Default], _names[UI], _names[MainScene]) = ("Default", "UI", "MainScene");
        (_names[6], _names[7], _names[9], _names[10]) = ("UIChess", "UIPopup", "OutLine", "Ground");
    }

    public static string NameOf(int layer) => _names[layer] ?? "";

    /// <summary>−1 for a name that no layer has.</summary>
    public static int Named(string name) => Array.IndexOf(_names, name);

    /// <summary>One bit for each layer; unknown names are left out.</summary>
    public static int Mask(params ReadOnlySpan<string> layers)
    {
        var mask = 0;
        foreach (var name in layers)
            if (Named(name) is var layer and >= 0)
                mask |= 1 << layer;
        return mask;
    }
}
