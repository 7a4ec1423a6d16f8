namespace Mirevo.Client.Battle;

public class EquipmentConfigManager : ConfigManagerBase<EquipmentConfigManager, EquipmentData, EquipmentManagedData>;
