/*
 * Wording for the breeding areas of a pasture, for their photos and for the grassland pages. The
 * photo entries are what useAlbum says after uploads and removals.
 */
import { pasture } from '@/common/texts/pasture'

const { tips } = pasture

/**
 * The entries for failures end in a mark and often a space, because a reason is put behind them,
 * as useAlbum does through withReason. growthTitle is a plain Mongolian string, not a pair, so it
 * can't be used where the other entries are.
 */
export const texts = {
  areas: pasture.myBreedArea,
  add: { cn: '增加养殖区', mn: pasture.addBreedArea.mn },
  name: pasture.breedAreaName,
  nameHolder: { cn: '养殖区名称', mn: pasture.inputHolder.mn },
  noName: { cn: '请输入名称', mn: 'ᠨᠡᠷ᠎ᠡ ᠣᠷᠣᠭᠤᠯᠤᠭᠠᠷᠠᠢ' },
  askAdd: tips.confirmSubmit,
  submit: pasture.submit,
  added: { cn: '添加成功!', mn: tips.createBreadAreaOk.mn },
  notAdded: { cn: '添加失败,', mn: `${tips.createFail.mn}！ ` },
  deleteArea: { cn: '删除养殖区', mn: pasture.delete.mn },
  askDelete: { cn: '确定要删除吗', mn: tips.confirmDelete.mn },
  deleted: { cn: '删除成功!', mn: tips.deleteOk.mn },
  notDeleted: { cn: '删除失败,', mn: `${tips.deleteFail.mn}！ ` },

  addPhotos: { cn: '增加拍照', mn: pasture.takePhoto.mn },
  removePhoto: { cn: '移除当前', mn: pasture.deletePhoto.mn },
  askRemovePhoto: { cn: '确定要删除这张照片吗', mn: 'ᠡᠨᠡ ᠭᠡᠷᠡᠯ ᠵᠢᠷᠤᠭ ᠢ ᠯᠠᠪᠲᠠᠢ ᠬᠠᠰᠤᠬᠤ ᠤᠤ？' },
  uploaded: { cn: '上传成功', mn: tips.uploadOk.mn },
  notUploaded: { cn: '上传失败! ', mn: `${tips.uploadFail.mn}！ ` },
  photoRemoved: { cn: '删除成功', mn: tips.deleteOk.mn },

  grassland: { cn: '我的草牧场', mn: pasture.myPastures.mn },
  management: { cn: '草原经营情况', mn: 'ᠨᠤᠲᠤᠭ ᠪᠡᠯᠴᠢᠭᠡᠷ ᠦᠨ ᠡᠵᠡᠩᠨᠡᠯᠲᠡ ᠶᠢᠨ ᠪᠠᠢᠳᠠᠯ' },
  growth: { cn: '草牧场长势情况', mn: 'ᠬᠠᠳᠤᠯᠠᠩ ᠪᠡᠯᠴᠢᠭᠡᠷ ᠦᠨ ᠤᠷᠭᠤᠴᠠ ᠶᠢᠨ ᠪᠠᠢᠳᠠᠯ' },
  rainfall: { cn: '草牧场降雨情况', mn: 'ᠬᠠᠳᠤᠯᠠᠩ ᠪᠡᠯᠴᠢᠭᠡᠷ ᠦᠨ ᠪᠣᠷᠣᠭᠠᠨ ᠣᠷᠣᠬᠤ ᠪᠠᠢᠳᠠᠯ' },
  growthTitle: pasture.grasslandPic.mn,
}
