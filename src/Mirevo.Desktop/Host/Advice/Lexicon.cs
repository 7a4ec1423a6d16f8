/*
 * Looks for a game name inside the player's question and turns the first hit into an Advice with a
 * text and a window to open. Advisor.Ask comes here after its exact match fails and before it
 * weighs words, so a hit here ends the search. Heroes go before synergies and synergies before
 * items; within a group, the order of the game's data decides.
 */
namespace Mirevo.Desktop;

/// <summary>Heroes, synergies and items by their names.</summary>
static class Lexicon
{
    /// <returns>Null if the question names nothing of the game.</returns>
    public static Advice? Find(string question) => Heroes(question) ?? Synergies(question) ?? Items(question);

    static Advice? Heroes(string question)
    {
        var cards = ChessCardResManager.Instance.HeroCards;
        // Without a match FirstOrDefault gives null, which the list pattern rejects as well;
        // otherwise the first entry speaks for the hero.
        if (cards.FirstOrDefault(stars => Names(question, stars[0].LocalizedName)) is not [var hero, ..])
            return null;
        var synergies = string.Join(", ", hero.Synergies.Select(static id => NameOf(id)));
        return new($"{hero.LocalizedName}: {synergies}\n{hero.Skill.LocalizadName}: {hero.Skill.LocalizadShortDesc}",
            () => UIHallPicBookHeroPanel.OpenUI(new ShowHeroCardItemData { ListChessRes = [.. cards.Select(static stars => stars[0])],
                CurCardRes = hero }), []);
    }

    static Advice? Synergies(string question)
    {
        // Races are tried before professions, and a kind whose lookup fails is skipped.
        foreach (var kind in (ReadOnlySpan<uint>)[ChessProperty.CHESS_RACE, ChessProperty.CHESS_PROFESSIONS])
            if (ChessCardResManager.Instance.GetChessCardsPropByType(kind, out var ids))
                foreach (var id in ids!)
                    if (Names(question, NameOf(id)))
                        return new($"{NameOf(id)}:\n{EffectsOf(new IdentityRes(id))}", static () => UIHallPicBook.OpenUI(), []);
        return null;
    }

    static Advice? Items(string question)
    {
        // Before the configuration exists there are no rows, so the result is null.
        foreach (var row in EquipmentConfigManager.instance is { } items ? items.GeteDataList() : [])
            if (new EquipmentRes((uint)row.id) is var item && Names(question, item.LocalizationName))
                return new($"{item.LocalizationName}: {item.LocalizationDes}", static () => UIHallPicBook.OpenUI(), []);
        return null;
    }

    /// <summary>With the number of pieces that each needs.</summary>
    static string EffectsOf(IdentityRes synergy) =>
        string.Join('\n', Enumerable.Range(0, IdentityHelper.GetIdentityMaxCount(synergy.SheetData)).Select(tier =>
            $"{IdentityHelper.GetIdentityEffectNeedCount(synergy.SheetData, tier)}: "
            + IdentityHelper.GetIdentityEffectDes(synergy.SheetConfigure, tier)));

    static string NameOf(uint synergy) =>
        synergy == 0 ? "" : Localization.GetText(new IdentityRes(synergy).SheetConfigure?.Skill_Name ?? "");

    /// <summary>
    /// An empty name would be found in every question, and one letter such as "a" in nearly all.
    /// </summary>
    static bool Names(string question, string name) =>
        name.Length > 1 && question.Contains(name, StringComparison.CurrentCultureIgnoreCase);
}
