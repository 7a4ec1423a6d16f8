namespace Mirevo.Client.Battle;

/// <summary>The sign of a hero's race or class in the list of a match. A press explains it.</summary>
public class UIHeroText : Component
{
    public Image picIconJob;
    public Node picChoose;

    Action<uint>? _onBtnClick;
    uint _synergy;

    public void InitUI(uint synergy, bool isChosen, Action<uint> onBtnClick)
    {
        (_synergy, _onBtnClick) = (synergy, onBtnClick);
        picIconJob.SetSpriteDynamic(UIBattleHelper.GetSynergySprite(synergy));
        SetChoose(isChosen);
    }

    public void SetChoose(bool isChosen) => picChoose.SetActive(isChosen);

    public void OnClick() => _onBtnClick?.Invoke(_synergy);
}
