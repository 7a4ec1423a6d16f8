/*
 * Holds the store's sections whose number begins with 6 or 7.
 */
namespace Mirevo.Client.Config;

public class EquipmentConfigManager : ConfigManagerBase<EquipmentConfigManager, EquipmentData, EquipmentManagedData>;
