namespace Mirevo.Client.UI;

/// <summary>Gives code access to controls of a template.</summary>
public class UIComponentArrayRef : Component
{
    public TextGraphic?[] TxtCpns = [];
    public Image?[] ImgCpns = [];
}
