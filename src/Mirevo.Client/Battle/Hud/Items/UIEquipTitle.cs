namespace Mirevo.Client.Battle;

/// <summary>Begins a section of the warehouse.</summary>
public class UIEquipTitle : Component
{
    public Text Txt_Title;

    public void Refresh(string title) => Txt_Title.Content = title;
}
