/*
 * Writes the icon, name and count of a synergy into one line; FreshView fills it and Close empties
 * it again.
 */
namespace Mirevo.Client.Battle;

/// <summary>A synergy in one line: its sign, its name and how many pieces count.</summary>
[ResourceConfig("UI/Templates/Battle/Common/Templates/UITotemElement")]
public class UITotemElement : Component
{
    public Image Image_Icon;
    public Text Text_Des;

    public IdentityData Data { get; private set; }

    public void FreshView(IdentityData data)
    {
        Data = data;
        // Close hides this node, so a line that is used again has to turn it back on.
        Image_Icon.Node.SetActive(true);
        Image_Icon.SetSpriteDynamic(UIBattleHelper.GetSynergySprite(data.Id));
        Text_Des.Content = $"<color=#8c8c8c>{data.LocalizationName}</color>  <color=#ffffff>{data.Count}</color>";
    }

    public void Close()
    {
        Data = default;
        Image_Icon.SetSpriteDynamic("");
        Image_Icon.Node.SetActive(false);
        Text_Des.Content = "";
    }
}
