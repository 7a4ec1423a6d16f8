namespace Mirevo.Client.Battle;

/// <summary>A hero's skill in the list of a match. A press explains it.</summary>
public class UISkillItem : Component
{
    public Image picSkillIcon;
    public Node picChoose;

    Action? _onBtnClick;

    public void InitUI(string icon, bool isChosen, Action onBtnClick)
    {
        _onBtnClick = onBtnClick;
        picSkillIcon.SetSpriteDynamic(icon);
        SetChoose(isChosen);
    }

    public void SetChoose(bool isChosen) => picChoose.SetActive(isChosen);

    public void OnClick() => _onBtnClick?.Invoke();
}
