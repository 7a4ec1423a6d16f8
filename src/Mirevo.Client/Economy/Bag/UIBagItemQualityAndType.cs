/*
 * Adds nothing to PendingMenu; the copies page opens it to filter by quality and kind.
 */
namespace Mirevo.Client.Economy;

[Pending]
public class UIBagItemQualityAndType : PendingMenu<UIBagItemQualityAndType>;
