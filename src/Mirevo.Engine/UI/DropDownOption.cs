/*
 * Holds the text and optional picture of one drop-down choice.
 */
namespace Mirevo.Engine;

[Authored]
public sealed class DropDownOption
{
    public string Text = "";
    [Optional] public Sprite? Sprite;
}
