/*
 * Fills a fixed number of image slots from lists of any length; subclasses take a row's data in
 * SetFillParam and pass it on to Show.
 */
namespace Mirevo.Client.Battle;

/// <summary>A row with the pieces of a line-up and the synergies that they wake.</summary>
public abstract class LineUpView : Component, IScrollViewFillItem
{
    public Text txtName;
    public Image[] Heroes = [], Signs = [];
    public UIImageSwitch[] Ranks = [];

    public abstract void SetFillParam(object? p, int idx);

    protected void Show(string name, List<ChessCardRes> heroes, List<IdentityData> synergies)
    {
        txtName.Content = name;
        for (var i = 0; i < Heroes.Length; i++)
        {
            // Heroes sets the number of slots, so Ranks needs at least as many entries. With 10
            // slots and 8 heroes, slots 8 and 9 are hidden; with 12 heroes, the last two are left
            // out.
            Ranks[i].Node.SetActive(i < heroes.Count);
            if (i >= heroes.Count)
                continue;
            Ranks[i].SetImage((int)heroes[i].Quality);
            Heroes[i].SetSpriteDynamic(UIBattleHelper.GetHeroIcon(heroes[i].CardResId));
        }
        for (var i = 0; i < Signs.Length; i++)
        {
            Signs[i].Node.SetActive(i < synergies.Count);
            if (i < synergies.Count)
                Signs[i].SetSpriteDynamic(UIBattleHelper.GetSynergySprite(synergies[i].Id));
        }
    }
}
