using Mirevo.Engine;

namespace Mirevo.ContentBuilder.Tests;

/// <summary>Looks up its controls in all the ways that code does.</summary>
public sealed class Till : UILink
{
    [Optional] public Image? Ornament;
    public Image? Picture;

    public void Open(int number)
    {
        Get<Text>("Sum")!.Content = "not a name";
        Func<Node?> later = () => Get("Drawer");
        later();
        Get("coin" + number);
        Get<Button>($"slot{number}");
    }
}
