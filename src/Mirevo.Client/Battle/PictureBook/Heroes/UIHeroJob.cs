namespace Mirevo.Client.Battle;

/// <summary>The sign of a race or class. A press explains it.</summary>
public class UIHeroJob : Component
{
    public Image picIconJob;

    Action<uint>? _clicked;
    uint _synergy;

    public void InitUI(uint synergy, Action<uint> clicked)
    {
        (_synergy, _clicked) = (synergy, clicked);
        picIconJob.SetSpriteDynamic(UIBattleHelper.GetSynergySprite(synergy));
    }

    public void OnBtnClick() => _clicked?.Invoke(_synergy);
}
