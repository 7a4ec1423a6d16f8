namespace Mirevo.Client.Battle;

/// <summary>A sign in the list of a match, which tells whether it is being explained.</summary>
public class UIHeroText : UIHeroJob
{
    public Node picChoose;

    public void SetChoose(bool isChosen) => picChoose.SetActive(isChosen);
}
