namespace Mirevo.Client.Battle;

/// <summary>Health and level of somebody.</summary>
public class UIBattleBarElement : Component
{
    public Image Image_Hp;
    public Text Image_Level;
}
