/*
 * Shows a hero on a picture. Fill first sets what the card itself holds and then looks up the
 * words written for sharing. If there are none, it stops there, and Characters and Enounces keep
 * their texts. Otherwise SetCharacter and SetEnounce each cut one localized string with
 * ShareWords.Parts and spread the pieces over their texts.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A hero: what it is like, what it says and what it can do.</summary>
[ResourceConfig("UI/Templates/Hall/Share/UISharePicBookChess")]
public class UISharePicBookChess : PictureOf<ChessCardRes>
{
    const string Ground = "PlayerSkinBg_", Speech = "PlayerSkin_dialog_";
    const uint BookPicture = 2;
    const int Row = 3, Small = 23, Large = 35;

    /// <summary>For heroes from the commonest on.</summary>
    static readonly int[] _tones = [2, 2, 1, 4, 5];

    static readonly Color[] _inks = [.. new[] { 0xB48B58FF, 0xBD421BFF, 0x9D502BFF }.Select(Utility.RGBAToColor)];

    public Image BG, heroImg, skillImg;
    public Text Title, About, skillName, skillDescribe, Races;
    public Node[] Stars = [];

    /// <summary>Words about the hero, in rows of three, and what it says.</summary>
    public Text[] Characters = [], Enounces = [];
    public Image[] Dialogs = [];

    protected override void Fill(ChessCardRes card)
    {
        // The quality is the index, counted from 0, and anything above 4 takes the last tone:
        // quality 2 gives 1, quality 7 gives 5.
        var tone = _tones[Math.Min(card.Quality, (uint)_tones.Length - 1)];
        BG.SetSpriteDynamic(Ground + tone);
        foreach (var dialog in Dialogs)
            dialog.SetSpriteDynamic(Speech + tone);
        heroImg.SetSpriteDynamic($"IconHero_{card.CardResId}");
        skillImg.SetSpriteDynamic(card.GetSkillIconName);
        (Title.Content, About.Content) = (card.LocalizedName, card.ChessmanTag);
        (skillName.Content, skillDescribe.Content) = (card.Skill.LocalizadName, card.Skill.LocalizadShortDesc);
        Races.Content = string.Join("  ",
            card.Synergies.Select(static id => Localization.GetText(new IdentityRes(id).SheetConfigure?.Skill_Name ?? "")));
        // A hero of level 2 lights the first two stars and puts out the rest.
        for (var i = 0; i < Stars.Length; i++)
            Stars[i].SetActive(i < card.CardLvl);
        if (CfgDataMgr.Instance.GetShareInfoByName(BookPicture, $"IconHero_{card.CardResId}_s") is not { } words)
            return;
        SetCharacter(Localization.GetCfgText(words.CharacterTex));
        SetEnounce(Localization.GetCfgText(words.CharacterDec));
    }

    /// <summary>In inks and sizes that change, but never a whole row in large.</summary>
    void SetCharacter(string words)
    {
        // Zip ends with the shorter side, so texts without a word stay unchanged. Seven pairs make
        // rows of three, three and one.
        foreach (var row in Characters.Zip(ShareWords.Parts(words, Characters.Length)).Chunk(Row))
        {
            // This place in the row is small in any case, and the others are large half of the
            // time. At most two words of a full row are therefore large, and a word alone in its
            // row is small.
            var small = Random.Shared.Next(row.Length);
            for (var i = 0; i < row.Length; i++)
            {
                var (text, word) = row[i];
                text.Content = word;
                text.Color = _inks[Random.Shared.Next(_inks.Length)];
                text.FontSize = i == small || Random.Shared.Next(2) == 0 ? Small : Large;
            }
        }
    }

    void SetEnounce(string lines)
    {
        // Fewer sayings than texts are repeated in turn: two for three texts give first, second,
        // first. The check for a length above 0 keeps the remainder from dividing by zero.
        var said = ShareWords.Parts(lines, Enounces.Length);
        for (var i = 0; i < Enounces.Length && said.Length > 0; i++)
            Enounces[i].Content = said[i % said.Length];
    }
}
