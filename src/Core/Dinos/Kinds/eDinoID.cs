namespace Kroxy.Dinos;

/// <summary>A species. Saves and keys hold the name, never the number, which from Dino50 on differs from the name's.</summary>
public enum eDinoID
{
    None,
    Dino1, Dino2, Dino3, Dino4, Dino5, Dino6, Dino7, Dino8, Dino9, Dino10,
    Dino11, Dino12, Dino13, Dino14, Dino15, Dino16, Dino17, Dino18, Dino19, Dino20,
    Dino21, Dino22, Dino23, Dino24, Dino25, Dino26, Dino27, Dino28, Dino29, Dino30,
    Dino31, Dino32, Dino33, Dino34,
    Dino50, Dino51, Dino52, Dino53, Dino35, Dino99, Dino54,
}
