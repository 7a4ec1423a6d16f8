/*
 * Fills a row of a scrolling list with country cells. The cells are cloned from a hidden template
 * when first needed and reused on later fills.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A row of countries.</summary>
public class UICountryLogRoot : UILink, IScrollViewFillItem
{
    readonly List<UICountryLogItem> listLogItem = [];
    UICountryLogItem? uICountryLogItem;

    public override void Initialize()
    {
        uICountryLogItem = GetComponent<UICountryLogItem>("UICountryLogItem");
        uICountryLogItem?.Node.SetActive(false);
    }

    public void SetFillParam(object? p, int idx)
    {
        // The template must be found before cells can be cloned.
        DoInitIfDont();
        if (p is not List<CountryLogItem> countries)
            return;
        // Runs over the longer of the two lists. With three cells and two countries, the third
        // cell is hidden.
        for (var i = 0; i < Math.Max(countries.Count, listLogItem.Count); i++)
        {
            if (i == listLogItem.Count)
            {
                if (uICountryLogItem?.Clone() is not UICountryLogItem cell)
                    return;
                listLogItem.Add(cell);
            }
            listLogItem[i].Node.SetActive(i < countries.Count);
            if (i < countries.Count)
                listLogItem[i].InitUI(countries[i]);
        }
    }
}
