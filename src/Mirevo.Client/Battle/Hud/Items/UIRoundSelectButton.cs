namespace Mirevo.Client.Battle;

/// <summary>Shows the gifts of another round.</summary>
public class UIRoundSelectButton : Component
{
    public Button Button_RoundSelect;
    public Text Text_Round;
    public Node Obj_Select;

    int _round;

    public void FreshView(int round, bool isSelect)
    {
        _round = round;
        Text_Round.Content = Utility.ToCachedString(round);
        Obj_Select.SetActive(isSelect);
    }

    protected override void HookStart() => Button_RoundSelect.OnClick.Add(OnClick);

    void OnClick()
    {
        AudioManager.PlayEffect("Sound/UI/battlebtn");
        UIRoundSelectEquipPanel.Instance.OnClickRoundButton(_round);
    }
}
