namespace Mirevo.Client.Lobby;

/// <summary>A hero, and what it can do.</summary>
[ResourceConfig("UI/Templates/Hall/Share/UISharePicBookChess")]
public class UISharePicBookChess : UIAttach
{
    const string Ground = "PlayerSkinBg_";

    /// <summary>For heroes from the commonest on.</summary>
    static readonly int[] _tones = [2, 2, 1, 4, 5];

    public Image BG, heroImg, skillImg;
    public Text Title, About, skillName, skillDescribe, Races;
    public Node[] Stars = [];

    /// <param name="arg">The <see cref="ChessCardRes"/>.</param>
    public override void InitUI(object? arg = null)
    {
        if (arg is not ChessCardRes card)
            return;
        BG.SetSpriteDynamic(Ground + _tones[Math.Min(card.Quality, (uint)_tones.Length - 1)]);
        heroImg.SetSpriteDynamic($"IconHero_{card.CardResId}");
        skillImg.SetSpriteDynamic(card.GetSkillIconName);
        (Title.Content, About.Content) = (card.LocalizedName, card.ChessmanTag);
        (skillName.Content, skillDescribe.Content) = (card.Skill.LocalizadName, card.Skill.LocalizadShortDesc);
        Races.Content = string.Join("  ",
            card.Synergies.Select(static id => Localization.GetText(new IdentityRes(id).SheetConfigure?.Skill_Name ?? "")));
        for (var i = 0; i < Stars.Length; i++)
            Stars[i].SetActive(i < card.CardLvl);
    }
}
