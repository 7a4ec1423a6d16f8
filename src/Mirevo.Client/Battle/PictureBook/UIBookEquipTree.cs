/*
 * Shows one item of a recipe and reports presses on it, handing itself to the subscribers so that
 * they can read EquipSrc. FreshView fills and shows it; the highlight is set separately through
 * IsSelect.
 */
namespace Mirevo.Client.Battle;

/// <summary>An item in the recipes of the picture book.</summary>
public class UIBookEquipTree : Component
{
    public Button Button_Action;
    public Image Image_Icon;

    /// <summary>Around the one in the middle.</summary>
    public Node Image_SelectOutLine;

    /// <summary>Behind it.</summary>
    [Optional] public Node? goEffent;

    Action<UIBookEquipTree>? _callbackEvent;

    public EquipmentRes EquipSrc { get; private set; }

    public bool IsSelect
    {
        set
        {
            Image_SelectOutLine.SetActive(value);
            goEffent?.SetActive(value);
        }
    }

    public void FreshView(EquipmentRes item)
    {
        EquipSrc = item;
        Image_Icon.SetSpriteDynamic(UIBattleHelper.GetEquipIcon(item.SheetData.id));
        // Quality 1 takes image 0 and quality 3 image 2; quality 0 is held at 0 too.
        Button_Action.Get<UIImageSwitch>()?.SetImage(Math.Max(0, item.SheetData.quality - 1));
        Node.SetActive(true);
    }

    /// <summary>
    /// Adding the same callback twice makes it run twice per press.
    /// </summary>
    public void RegisterActiveEvent(Action<UIBookEquipTree> callback) => _callbackEvent += callback;

    public void UnRegisterActiveEvent(Action<UIBookEquipTree> callback) => _callbackEvent -= callback;

    protected override void HookStart() => Button_Action.OnClick.Add(() => _callbackEvent?.Invoke(this));
}
