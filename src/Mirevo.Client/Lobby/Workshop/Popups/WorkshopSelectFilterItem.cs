/*
 * Builds one row of toggles by copying a hidden template, and passes the picked value to the
 * callback given to Init.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A few answers to a question, of which one holds. At first that is the first one.</summary>
public class WorkshopSelectFilterItem : UILink
{
    public Text NameText;
    public WorkshopSelectToggleItem CloneItem;
    public ToggleGroup ItemGroup;

    public void Init(string nameText, (int Value, string Name)[] choices, Action<int> choose)
    {
        NameText.Content = nameText;
        CloneItem.Node.SetActive(false);
        foreach (var (value, name) in choices)
        {
            var item = CloneItem.Node.Copy(CloneItem.Node.Parent).Get<WorkshopSelectToggleItem>()!;
            item.Node.SetActive(true);
            item.Init(name);
            item.ToggleComp.Group = ItemGroup;
            // Set quietly, so choose isn't called for the first answer; the caller has to start
            // from that value itself.
            item.ToggleComp.SetIsOn(value == choices[0].Value, notify: false);
            item.ToggleComp.OnChanged.Add(isOn =>
            {
                // The toggle that goes off reports a change too, and must not pass on its old
                // value.
                if (isOn)
                    choose(value);
            });
        }
    }
}

public class WorkshopSelectToggleItem : Component
{
    public Toggle ToggleComp;
    public Text NameText;

    public void Init(string name) => NameText.Content = name;
}
