/*
 * Adds nothing to PendingMenu; the bag opens it to filter by quality.
 */
namespace Mirevo.Client.Economy;

[Pending]
public class UIBagItemQuality : PendingMenu<UIBagItemQuality>;
