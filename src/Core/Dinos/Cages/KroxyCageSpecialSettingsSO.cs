namespace Kroxy.Dinos;

/// <summary>A cell that the park places between its cages, such as a food booth.</summary>
public class KroxyCageSpecialSettingsSO : Asset
{
    public Template? _CageSpecialTemplate;
}

/// <summary>The special cells, in the order in which the park places them.</summary>
public sealed class KroxyCageSpecialSettingsContainerSO : TAssetsContainer<KroxyCageSpecialSettingsSO>;
