/*
 * Fills a chapter page with one row per entry, after the base class has split the text and chosen
 * the chapter. The two classes at the end differ only in name, from which BookPage derives tab and
 * template.
 */
namespace Mirevo.Client.Battle;

/// <summary>What the game is about, in chapters with entries.</summary>
public abstract class ManualPage<T> : ChapterPage<T> where T : ManualPage<T>
{
    const uint FirstHero = 1001, HeroesPerChapter = 5;

    /// <summary>Pattern of an entry.</summary>
    public UIGameManualItem UIGameManualItem;
    public ScrollView Entries;

    readonly List<UIGameManualItem> _entries = [];

    protected override string Key => "picBookGameManual_Content_";

    protected override int Most => 10;

    public override void OnTemplateWake()
    {
        base.OnTemplateWake();
        UIGameManualItem.Node.SetActive(false);
    }

    protected override void Show(string[] chapter)
    {
        // Chapter 2 starts at 1001 + 2 * 5 = 1011, and its rows count on from there.
        var teller = FirstHero + (uint)Chosen * HeroesPerChapter;
        // Skips the title; empty entries are dropped before counting, so they use up no number.
        _entries.ShowFor([.. chapter.Skip(1).Where(static entry => entry != "")], UIGameManualItem, Entries.Content!,
            (row, entry) => row.InitUI(entry, teller++));
        Layout.Now(Entries.Content!);
        Entries.VerticalPosition = 1;
    }
}

public class UIPicGameManual : ManualPage<UIPicGameManual>;

public class UIPicGameBattleManual : ManualPage<UIPicGameBattleManual>;
