namespace Mirevo.Client.Framework;

/// <summary>Keeps controls of a template at hand.</summary>
public class UIComponentArrayRef : Component
{
    public TextGraphic?[] TxtCpns = [];
    public Image?[] ImgCpns = [];
}
